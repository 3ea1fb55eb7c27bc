import { deviceSettings } from '../../platform/device/deviceSettings';
import { permissions } from '../../platform/device/permissions';
import { isIOS } from '../config/AppConfig';
import { LocationService } from './LocationService';

/** Opens the page, or both pages, where the person can let the application use the location. */
export const onPressGoToSettings = async (): Promise<void> => {
  if (isIOS) return deviceSettings.openApplicationSettings();
  const isOn = (await LocationService.checkDeviceLocationPermission()).success;
  if (!isOn) await deviceSettings.openLocationSource();
  const isAllowed = (await permissions.check('fineLocation')) === 'granted';
  return isAllowed ? undefined : deviceSettings.openApplicationSettings();
};
