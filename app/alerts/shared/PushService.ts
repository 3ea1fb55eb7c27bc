import { AppConfig, isIOS } from '../../core/config/AppConfig';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { storedFlag } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { pushMessaging } from '../../platform/messages/pushMessaging';
import type { PushPermission } from '../../platform/messages/pushMessaging.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { alertClient } from '../api/alertClient';

/** Tells the mobile service to which phone a person's alerts go. */
export class TokenApiService {
  static registerDeviceToken(
    AppId: string,
    DeviceToken: string,
    AppType: string,
    Locale: string,
  ): Promise<ApiResult | undefined> {
    return alertClient().post(RelativePathUrl.RegisterDeviceToken, { AppId, DeviceToken, AppType, Locale });
  }
}

/** Connects this phone with the signed-in person. A phone without a push token has nothing to connect. */
const connectPhone = async (): Promise<'done' | 'refused' | 'noReply'> => {
  const { deviceToken } = authorizationManager;
  if (!deviceToken) {
    log('PUSH', 'nothing to register');
    return 'done';
  }
  const { AppId, RuntimeUserAgent } = AppConfig;
  const locale = localeStrings.getLanguage();
  const reply = await TokenApiService.registerDeviceToken(AppId, deviceToken, RuntimeUserAgent, locale);
  if (!reply) return 'noReply';
  return reply.status === HttpStatusCode.SUCCESS ? 'done' : 'refused';
};

/** Returns whether the person's alerts find this phone from now on. */
export const registerToken = async (): Promise<boolean> => (await connectPhone()) === 'done';

/** Stored, so that the next start goes on where this run has ended. */
const isDue = StorageKeys.PUSH_TOKEN_UNREGISTERED;
const [wait, longestWait] = [6000, 300_000];

/** Tries until the service knows the phone's token. A sign-in tells it by itself. */
export const resumeTokenReport = async (): Promise<void> => {
  await authorizationManager.restoreStorage();
  for (let attempt = 1; authorizationManager.accessToken && (await storedFlag.read(isDue)); attempt += 1) {
    const { deviceToken } = authorizationManager;
    const isKnown = await registerToken();
    if (isKnown && deviceToken === authorizationManager.deviceToken) return storedFlag.write(isDue, false);
    await sleep(Math.min(attempt * wait, longestWait));
  }
  return undefined;
};

/** Alerts reach the phone only under the token that the service knows. */
export const tellPushToken = async (): Promise<void> => {
  await storedFlag.write(isDue, true);
  await resumeTokenReport();
};

/** The same during a sign-in: a lost reply doesn't end it, the service is told afterwards. */
export const registerNewPerson = async (): Promise<boolean> => {
  const answer = await connectPhone();
  if (answer === 'noReply') void tellPushToken();
  return answer !== 'refused';
};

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
  await keyValueStorage.set(StorageKeys.NOTIFICATIONS_ALLOWED, String(isAllowed));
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
