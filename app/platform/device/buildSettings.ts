import Constants from 'expo-constants';

import type { BuildSettings } from './buildSettings.types';

/** The own machine: the emulator and a phone on the cable reach it with `adb reverse tcp:4000 tcp:4000`. */
const defaultOrigin = 'http://localhost:4000';

export const buildSettings: BuildSettings = { origin: defaultOrigin, ...Constants.expoConfig?.extra };
