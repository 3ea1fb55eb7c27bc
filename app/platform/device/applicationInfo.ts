import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { Platform } from 'react-native';

import type { ApplicationInfo } from './applicationInfo.types';
import { lookUpStoreVersion } from './storeLookup';

/** "google/panther/panther:14/AP1A.240305.019/11445699:user/release-keys" holds the build in the fourth place. */
const osBuildId = (): string =>
  Platform.OS === 'android' ? (Platform.constants.Fingerprint.split('/')[3] ?? '') : '';

export const applicationInfo: ApplicationInfo = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: String(Platform.Version),
  bundleId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  osBuildId: () => Promise.resolve(osBuildId()),
  storeVersion: lookUpStoreVersion,
};
