import { log } from '../../core/utils/log';
import { applicationInfo } from '../../platform/applicationInfo';
import { deviceSettings } from '../../platform/deviceSettings';

/** Opens the system page on which location can be switched on for the application. */
export const openLocationSettings = (): void => {
  const opening =
    applicationInfo.os === 'android'
      ? deviceSettings.openLocationSource()
      : deviceSettings.openApplicationSettings();
  opening.catch((error: unknown) => log('openLocationSettings', String(error)));
};
