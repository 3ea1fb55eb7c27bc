import Constants from 'expo-constants';

import type { BuildSettings } from './buildSettings.types';

declare global {
  interface Window {
    /** Settings of another build, put there before the application starts. */
    phoneBuild?: BuildSettings;
  }
}

/** In the browser the application is served by the machine that answers its requests. */
export const buildSettings: BuildSettings = {
  ...Constants.expoConfig?.extra,
  ...window.phoneBuild,
  origin: window.location.origin,
};
