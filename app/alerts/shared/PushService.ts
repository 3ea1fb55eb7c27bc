import { isIOS } from '../../core/config/isIOS';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { log } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { pushMessaging } from '../../platform/pushMessaging';
import type { PushPermission } from '../../platform/pushMessaging.types';
import { tellPushToken } from '../push/tellPushToken';

const tokenMs = 1000;

const logFailure =
  (step: string) =>
  (error: unknown): void =>
    log('PUSH', step, String(error));

const isPushNotificationAllowed = (status: PushPermission): boolean =>
  status === 'AUTHORIZED' || status === 'PROVISIONAL';

/** A signed-in person's alerts must find the phone under its new token. */
const onFCMTokenRefresh = async (token: string): Promise<void> => {
  if (!token || token === authorizationManager.deviceToken) return;
  await authorizationManager.setToken(StorageKeys.DEVICE_TOKEN, token);
  if (authorizationManager.accessToken) await tellPushToken();
};

/** Nobody waits long for the token, but one that comes late is kept as well. */
const createToken = (): Promise<void> => {
  const kept = pushMessaging.getToken().then(onFCMTokenRefresh);
  return withTimeout(kept, tokenMs).catch(logFailure('no token'));
};

const getToken = async (): Promise<void> => {
  try {
    if (isIOS && !isPushNotificationAllowed(await pushMessaging.permissionStatus())) return;
    await createToken();
  } catch (error) {
    logFailure('no token')(error);
  }
};

const askOnIOS = async (): Promise<void> => {
  if (isPushNotificationAllowed(await pushMessaging.permissionStatus())) return;
  const isAllowed = isPushNotificationAllowed(await pushMessaging.requestPermission());
  await keyValueStorage.set('notificationsAllowed', String(isAllowed));
};

/** The permission to notify, and the token under which the phone gets its messages. */
export const PushService = {
  isPushNotificationAllowed,
  onFCMTokenRefresh,
  getToken,
  requestPermissions: async (): Promise<void> => {
    if (isIOS) await askOnIOS();
    await getToken();
  },
};
