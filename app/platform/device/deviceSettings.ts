import { applicationId } from 'expo-application';
import { ActivityAction, startActivityAsync } from 'expo-intent-launcher';
import { hasServicesEnabledAsync } from 'expo-location';
import { Linking } from 'react-native';

import type { DeviceSettings } from './deviceSettings.types';

const open = async (page: ActivityAction, extra?: Record<string, unknown>): Promise<void> => {
  await startActivityAsync(page, extra && { extra });
};

export const deviceSettings: DeviceSettings = {
  locationServicesOn: () => hasServicesEnabledAsync(),
  openLocationSource: () => open(ActivityAction.LOCATION_SOURCE_SETTINGS),
  openDeviceSettings: () => open(ActivityAction.SETTINGS),
  openApplicationSettings: () => Linking.openSettings(),
  openNotificationSettings: () =>
    open(ActivityAction.APP_NOTIFICATION_SETTINGS, { 'android.provider.extra.APP_PACKAGE': applicationId }),
};
