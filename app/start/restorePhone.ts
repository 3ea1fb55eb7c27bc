import { endConsole } from '../auth/shared/endConsole';
import { globalBaseUrls } from '../core/config/HostUrl';
import { StorageKeys } from '../core/config/StorageKeys';
import { authorizationManager } from '../core/network/authorizationManager';
import { sessionManager } from '../core/network/sessionManager';
import { ports } from '../core/ports';
import { endSession } from '../core/session/endSession';
import { session } from '../core/session/session';
import { accountOf } from '../core/session/sessionReducer';
import { readStoredJson } from '../core/settings/readStoredJson';
import { setIsFirstInstall } from '../core/store/appReducer';
import { currentStore } from '../core/store/currentStore';
import { featureManager } from '../core/store/featureManager';
import { log } from '../core/utils/log';
import { doneCodeSelection } from '../localization/languageService';
import type { LanguageEntry } from '../localization/types';
import { applicationInfo } from '../platform/device/applicationInfo';
import { keyValueStorage } from '../platform/storage/keyValueStorage';

/** What a new version starts with; only developer settings and the brand's own address are touched. */
const storeDefaults = async (): Promise<void> => {
  if (featureManager.IsArdenixApp) {
    await keyValueStorage.set(StorageKeys.URL_KEY, globalBaseUrls.currentArdenixLoginEnvironment);
    await keyValueStorage.set(StorageKeys.IS_MAP_ALERT_DETAILS_ON, 'true');
  }
  await keyValueStorage.set(StorageKeys.RI_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.IS_SHOW_FEED_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.PREVIOUS_DAYS, '30');
  ports.setBadgeCount(0);
};

const versionKey = async (): Promise<string> => {
  const { version, buildNumber } = applicationInfo;
  return `${version}.${buildNumber}_${await applicationInfo.osBuildId()}`;
};

/** Finds out whether this version of the application, or of the phone's system, starts for the first time. */
export const restoreVersion = async (): Promise<void> => {
  const isFirst = (await keyValueStorage.get(StorageKeys.FIRST_INSTALL_KEY)) !== (await versionKey());
  currentStore.dispatch(setIsFirstInstall(isFirst));
  if (isFirst) await storeDefaults();
};

/** A run without a screen leaves the first start to the person. */
export const keepVersion = async (): Promise<void> =>
  keyValueStorage.set(StorageKeys.FIRST_INSTALL_KEY, await versionKey());

/** The language that was chosen. A new version without one takes the phone's. */
export const restoreLanguage = async (): Promise<void> => {
  const language = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  const isNewVersion = currentStore.getState().appReducer.isFirstInstall === true;
  if (language || isNewVersion) await currentStore.dispatch(doneCodeSelection(language, !language));
};

/** What the person could do at the last start, until the service says what they can do now. */
export const restoreRights = async (): Promise<void> => {
  const profile = accountOf(session.current);
  if (profile) await ports.checkPermissions(profile);
};

/**
 * From now on the person has no more than who has signed in with a code, until they sign in by user name again. A sender is
 * told so: half of the menu goes with it.
 */
const forgetIdentity = async (): Promise<void> => {
  await authorizationManager.removeToken(StorageKeys.JWT);
  if (session.current.who === 'sender') await currentStore.dispatch(endConsole());
  else await session.change(({ account }) => ({ who: 'recipient', account }));
};

/** Only a traveller's session hangs on the identity. */
const checkIdentity = async (): Promise<void> => {
  log('*** session manager listner called! at', Date.now());
  const { jwtToken } = authorizationManager;
  if (!jwtToken) return;
  sessionManager.setIsProcessing(true);
  try {
    const isValid = await ports.isValidToken();
    sessionManager.setMaybeTimedOut(false);
    if (isValid || authorizationManager.jwtToken !== jwtToken) return;
    await (featureManager.IsVynApp ? endSession() : forgetIdentity());
  } finally {
    sessionManager.setIsProcessing(false);
  }
};

/** A refused request needn't be the end of an identity: the service is asked first. */
export const watchIdentity = (): void =>
  sessionManager.registerListner(
    () => void checkIdentity().catch(() => log('SESSION', 'the token could not be checked')),
  );

export const restoreTraveller = async (): Promise<void> => {
  if (featureManager.IsVynApp) await ports.restoreInvitationCodeInfo();
};
