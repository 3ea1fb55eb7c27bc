import Constants from 'expo-constants';

import type { BuildSettings } from './buildSettings.types';

/** In the browser the application is served by the machine that answers its requests. */
export const buildSettings: BuildSettings = {
  ...Constants.expoConfig?.extra,
  origin: window.location.origin,
};
