import { permissions } from '../../platform/device/permissions';
import { isIOS } from '../config/AppConfig';

/**
 * Alerts for an area, location reports and timers follow a person whose phone is in the pocket. Asks whether they may,
 * when the person starts one of them; not at a later start, where the phone's page would lie over an alert. iOS has
 * a reminder of its own.
 */
export const askForBackgroundPosition = async (): Promise<void> => {
  if (isIOS || (await permissions.check('coarseLocation')) !== 'granted') return;
  if ((await permissions.check('locationAlways')) === 'denied') await permissions.request('locationAlways');
};
