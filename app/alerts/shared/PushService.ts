import { AppConfig, isIOS } from '../../core/config/AppConfig';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { inTurn } from '../../core/network/inTurn';
import type { Reply } from '../../core/network/judgeReply';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { attempt } from '../../core/utils/attempt';
import { createTimer, pauseAfter } from '../../core/utils/createTimer';
import { log, logFault } from '../../core/utils/log';
import { nothing } from '../../core/utils/readers';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { pushMessaging } from '../../platform/messages/pushMessaging';
import type { PushPermission } from '../../platform/messages/pushMessaging.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { alertClient } from '../api/alertClient';

/** Tells the mobile service to which phone a person's alerts go. */
export class TokenApiService {
  static registerDeviceToken(
    AppId: string,
    DeviceToken: string,
    AppType: string,
    Locale: string,
  ): Promise<Reply> {
    return alertClient().post(RelativePathUrl.RegisterDeviceToken, nothing, {
      AppId,
      DeviceToken,
      AppType,
      Locale,
    });
  }
}

/** Connects this phone with the signed-in person. A phone without a push token has nothing to connect. */
export const registerToken = async (): Promise<boolean> => {
  const { deviceToken } = authorizationManager;
  if (!deviceToken) {
    log('PUSH', 'nothing to register');
    return true;
  }
  const { AppId, RuntimeUserAgent } = AppConfig;
  const locale = localeStrings.getLanguage();
  const reply = await TokenApiService.registerDeviceToken(AppId, deviceToken, RuntimeUserAgent, locale);
  return reply.fate === 'taken';
};

/** What the service has to know for somebody's alerts to find this phone, in their language. */
const describePhone = (): string | undefined => {
  const { accessToken, deviceToken } = authorizationManager;
  const accountId = ownerOf(session.current);
  if (!accessToken || !deviceToken || !accountId) return undefined;
  return JSON.stringify([accountId, deviceToken, localeStrings.getLanguage()]);
};

const nextTry = createTimer();

/** Tells the service what has changed since it was told last, and doesn't give up before it has taken that. */
export const tellPhone = inTurn(async (tries: number = 1): Promise<void> => {
  nextTry.cancel();
  await untilPhoneIsRead();
  const phone = describePhone();
  if (!phone || phone === (await secureStorage.get(StorageKeys.TOLD_PHONE))) return;
  if (await registerToken()) await secureStorage.set(StorageKeys.TOLD_PHONE, phone);
  else nextTry.start(pauseAfter(tries), () => void tellPhone(tries + 1));
});

/** Tells the service of the phone after each sign-in: it may have forgotten it since the same person was here. */
export const tellNewSession = async (): Promise<void> => {
  await secureStorage.remove(StorageKeys.TOLD_PHONE);
  await tellPhone();
};

const tokenMs = 1000;

const logFailure =
  (step: string) =>
  (error: unknown): void =>
    logFault(`PUSH ${step}`, error);

const isPushNotificationAllowed = (status: PushPermission): boolean =>
  status === 'AUTHORIZED' || status === 'PROVISIONAL';

/** A signed-in person's alerts must find the phone under its new token. */
const onFCMTokenRefresh = async (token: string): Promise<void> => {
  if (!token || token === authorizationManager.deviceToken) return;
  // A phone that can't store the token still knows it, until the application ends.
  await attempt('PUSH: new token', () => authorizationManager.setToken(StorageKeys.DEVICE_TOKEN, token));
  await tellPhone();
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
