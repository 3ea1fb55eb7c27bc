import Constants from 'expo-constants';

import { hostBrand } from '../browser/hostBrand';
import { readSettings } from '../browser/phoneSettings';
import type { ApplicationInfo } from './applicationInfo.types';

const version = Constants.expoConfig?.version ?? '';

/** The browser stands for an Android phone. */
export const applicationInfo: ApplicationInfo = {
  os: 'android',
  osVersion: '34',
  bundleId: hostBrand.bundleId,
  version,
  buildNumber: '1',
  osBuildId: () => Promise.resolve('browser'),
  storeVersion: () => {
    const { storeVersion } = readSettings();
    if (storeVersion === null) return Promise.reject(new Error('The store look-up failed'));
    return Promise.resolve(storeVersion ?? { version });
  },
};
