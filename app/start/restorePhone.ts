import { globalBaseUrls } from '../core/config/HostUrl';
import { StorageKeys } from '../core/config/StorageKeys';
import { setBadgeCount } from '../core/notifications/localNotificationSchedule';
import { ports } from '../core/ports';
import { session } from '../core/session/session';
import { accountOf } from '../core/session/sessionReducer';
import { readStoredJson } from '../core/settings/readStoredJson';
import { setIsFirstInstall } from '../core/store/appReducer';
import { currentStore } from '../core/store/currentStore';
import { featureManager } from '../core/store/featureManager';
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
  setBadgeCount(0);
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
export const keepVersion = async (): Promise<void> => {
  const { isFirstInstall } = currentStore.getState().appReducer;
  if (isFirstInstall) await keyValueStorage.set(StorageKeys.FIRST_INSTALL_KEY, await versionKey());
};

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

export const restoreTraveller = async (): Promise<void> => {
  if (featureManager.IsVynApp) await ports.restoreInvitationCodeInfo();
};
