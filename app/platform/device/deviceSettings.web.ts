import { recordEvent } from '../browser/phoneEvents';
import { readSettings } from '../browser/phoneSettings';
import type { DeviceSettings } from './deviceSettings.types';

const open = (page: string) => async (): Promise<void> => recordEvent('settings', page);

export const deviceSettings: DeviceSettings = {
  locationServicesOn: () => Promise.resolve(readSettings().locationServicesOn),
  openLocationSource: open('location'),
  openDeviceSettings: open('device'),
  openApplicationSettings: open('application'),
  openNotificationSettings: open('notifications'),
};
