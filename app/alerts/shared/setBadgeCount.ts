import { isIOS } from '../../core/config/isIOS';
import { log } from '../../core/utils/log';
import { localNotifications } from '../../platform/localNotifications';

/** The number on the application's icon. Android counts by itself. */
export const setBadgeCount = (count = 0): void => {
  if (!isIOS) return;
  localNotifications.setBadge(count).catch((error: unknown) => log('BADGE', 'not set', String(error)));
};
