import { Constants } from '../core/config/Constants';
import { globalBaseUrls } from '../core/config/HostUrl';
import { setEnvironmentUrls } from '../core/config/setEnvironmentUrls';
import { StorageKeys } from '../core/config/StorageKeys';
import { appStateManager } from '../core/managers/appStateManager';
import { devicePermissionManager } from '../core/managers/devicePermissionManager';
import { navigation } from '../core/navigation/navigation';
import { screenNames } from '../core/navigation/screenNames';
import { authorizationManager } from '../core/network/authorizationManager';
import { sessionManager } from '../core/network/sessionManager';
import { ports } from '../core/ports';
import { readStoredJson } from '../core/settings/readStoredJson';
import { restoreSettings } from '../core/settings/restoreSettings';
import { changeMeasurement, changeMeasurementDistance } from '../core/settings/settingsReducer';
import { currentStore } from '../core/store/currentStore';
import { featureManager } from '../core/store/featureManager';
import { toggleArdenixMapAlerts } from '../core/store/featuresReducer';
import { attempt } from '../core/utils/attempt';
import { log } from '../core/utils/log';
import { doneCodeSelection } from '../localization/doneCodeSelection';
import { getLanguageCodes } from '../localization/getLanguageCodes';
import type { LanguageEntry } from '../localization/types';
import { keyValueStorage } from '../platform/keyValueStorage';
import { openFirstScreen } from './openFirstScreen';
import { setAppStoreVersions } from './setAppStoreVersions';

export const firstInstallAppCallback = (): void => ports.setBadgeCount(0);

/** What a new version starts with; only developer settings and the brand's own address are touched. */
const applyFirstInstallDefaults = async (): Promise<void> => {
  if (featureManager.IsArdenixApp) {
    await keyValueStorage.set(StorageKeys.URL_KEY, globalBaseUrls.currentArdenixLoginEnvironment);
    await keyValueStorage.set(StorageKeys.IS_MAP_ALERT_DETAILS_ON, 'true');
  }
  currentStore.dispatch(toggleArdenixMapAlerts(true));
  await keyValueStorage.set(StorageKeys.RI_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.IS_SHOW_FEED_EVENTS, 'true');
  await keyValueStorage.set(StorageKeys.PREVIOUS_DAYS, '30');
  firstInstallAppCallback();
};

const checkSession = async (): Promise<void> => {
  log(`*** session manager listner called! at ${Date.now()}`);
  sessionManager.setIsProcessing(true);
  try {
    const isValid = await ports.isValidToken();
    if (!isValid) ports.setSessionExpiration();
    sessionManager.setMaybeTimedOut(false);
    if (!isValid) navigation.resetRootToLogin(screenNames.InvitationCode, { sessionExpired: true });
  } finally {
    sessionManager.setIsProcessing(false);
  }
};

/** The travellers' build asks the service before it takes a refused request for the end of the session. */
const registerSessionListener = (): void =>
  sessionManager.registerListner(() => {
    checkSession().catch(() => log('SESSION', 'the token could not be checked'));
  });

const restoreLanguage = async (isFirstInstall: boolean): Promise<void> => {
  const language = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  if (language) await currentStore.dispatch(doneCodeSelection(language, false));
  else if (isFirstInstall) await currentStore.dispatch(doneCodeSelection(undefined, true));
};

/** Unit and distance belong together: with one of them missing both start anew. */
const restoreMeasurement = async (): Promise<void> => {
  let unit = await keyValueStorage.get(StorageKeys.MEASUREMENT);
  let distance = await keyValueStorage.get(StorageKeys.MEASUREMENT_DISTANCES);
  if (!unit || !distance) {
    unit = Constants.MILES;
    distance = Constants.DEFAULT_DISTANCE_HALVERN;
    await keyValueStorage.set(StorageKeys.MEASUREMENT, unit);
    await keyValueStorage.set(StorageKeys.MEASUREMENT_DISTANCES, distance);
  }
  currentStore.dispatch(changeMeasurement(unit));
  currentStore.dispatch(changeMeasurementDistance(distance));
};

const restoreTraveller = async (): Promise<void> => {
  await ports.restoreInvitationCodeInfo();
  registerSessionListener();
};

/** Restores what the last run left and, for a signed-in person, chooses the first screen. */
const handleInitialAppState = async (): Promise<void> => {
  const isFirstInstall = currentStore.getState().appReducer.isFirstInstall === true;
  if (isFirstInstall) await attempt('START-UP: first-install defaults', applyFirstInstallDefaults);
  await attempt('START-UP: language', () => restoreLanguage(isFirstInstall));
  await attempt('START-UP: measurement', restoreMeasurement);
  await attempt('START-UP: settings', () => currentStore.dispatch(restoreSettings()));
  if (featureManager.IsVynApp) await attempt('START-UP: invitation code', restoreTraveller);
  if ((await readStoredJson<boolean>(StorageKeys.IS_LOGGED_IN)) === true) await openFirstScreen();
};

const defaultLocationBasedAlerts = async (): Promise<void> => {
  const key = StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS;
  if ((await keyValueStorage.get(key)) === null) await keyValueStorage.set(key, 'true');
};

const setEnvironment = async (): Promise<void> => {
  await attempt('START-UP: base addresses', setEnvironmentUrls);
  await attempt('START-UP: location-based alerts', defaultLocationBasedAlerts);
  await attempt('START-UP: languages', () => currentStore.dispatch(getLanguageCodes()));
  await handleInitialAppState();
};

const riskIntelligenceAlert = 'RiskIntelligenceAlert';

/** Opens the alert whose notification started the application. */
const openTappedAlert = async (): Promise<void> => {
  const { notificationId, notificationType } = currentStore.getState().pushReducer;
  if (notificationId) await ports.goToAlertDetail(notificationId, notificationType === riskIntelligenceAlert);
};

/** From the launch to the first screen. A step that fails is logged and the next one runs. */
export const startUp = async (): Promise<void> => {
  await attempt('START-UP: push listeners', () => ports.subscribeNotifications());
  await attempt('START-UP: tokens', () => authorizationManager.restoreStorage());
  await attempt('START-UP: first install', () => appStateManager.checkFirstInstall());
  await attempt('START-UP: notification permission', () =>
    devicePermissionManager.getNotificationPermissions(),
  );
  await setEnvironment();
  void attempt('START-UP: sign-outs', () => ports.reportSignOuts());
  await attempt('START-UP: tapped alert', openTappedAlert);
  await attempt('START-UP: store version', setAppStoreVersions);
};
