import Constants from 'expo-constants';

import type { ApplicationInfo } from './applicationInfo.types';
import { readSettings } from './browser/phoneSettings';

const bundleIds: Record<string, string> = {
  ardenix: 'com.halvern.ardenix',
  farovia: 'com.halvern.farovia',
};

const version = Constants.expoConfig?.version ?? '';

/** The first label of the host chooses the brand. The browser stands for an Android phone. */
export const applicationInfo: ApplicationInfo = {
  os: 'android',
  osVersion: '34',
  bundleId: bundleIds[window.location.hostname.split('.')[0] ?? ''] ?? 'com.halvern.alerting',
  version,
  buildNumber: '1',
  osBuildId: () => Promise.resolve('browser'),
  webUserAgent: () => Promise.resolve(navigator.userAgent),
  storeVersion: () => {
    const { storeVersion } = readSettings();
    if (storeVersion === null) return Promise.reject(new Error('The store look-up failed'));
    return Promise.resolve(storeVersion ?? { version });
  },
};
