import { ports } from '../../core/ports';
import { attemptEach } from './attemptEach';

/** Takes off the phone what has come for the last person: alerts that wait for an area, and the tray. */
export const forgetAlerts = (): Promise<void> =>
  attemptEach('LOGOUT', [() => ports.clearGeofences(), () => ports.clearTray()]);
