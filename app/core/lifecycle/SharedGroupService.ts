import type { ApplicationStateName } from '../../platform/device/applicationState.types';
import { appGroup } from '../../platform/storage/appGroup';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/HostUrl';
import { StorageKeys } from '../config/StorageKeys';
import { getLocationTrackingForUser } from '../location/getLocationTrackingForUser';
import { LocationService } from '../location/LocationService';
import { authorizationManager } from '../network/authorizationManager';
import { readGhosting, storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';

/** The timer's fields that the native monitor sends on. */
interface SharedTimer {
  eventTimerId: string;
  timeStampStart: string;
  timeStampEnd: string;
  timeZoneStr: string;
  eventTimerType: number;
}

// The fields keep their names and forms: compiled native code reads them.

const buildSessionRecord = async () => {
  const { featuresReducer, loginReducer, permissionsReducer, settingsReducer } = currentStore.getState();
  return {
    isLoggedIn: loginReducer.isLoggedIn,
    baseUrl: globalBaseUrls.currentEnvironment,
    currentEnv: await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT),
    accessToken: authorizationManager.accessToken ?? null,
    deviceToken: authorizationManager.deviceToken ?? null,
    appId: AppConfig.AppId,
    isGeoFenceOptInPermission: await LocationService.checkGeoLocationOptIn(),
    isNotificationRange: featuresReducer.isNotificationRange,
    allowCommunityBasedEvents: settingsReducer.allowCommunityBasedEvents,
    allowLocationBasedAlerts: settingsReducer.allowLocationBasedAlerts,
    measurementDistance: settingsReducer.measurementDistance ?? null,
    measurement: settingsReducer.measurement ?? null,
    isNotificationRangeOn: permissionsReducer.featurePermissions.isNotificationRangeOn ?? false,
  };
};

const buildRIConfig = async () => {
  const { configuration } = currentStore.getState().profileRIReducer;
  const isFeatureOn = await storedFlag.read(StorageKeys.RI.FEATURE_LOCATION_REPORTING);
  return {
    baseRIUrl: `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`,
    brand: AppConfig.Brand,
    token: authorizationManager.rivoToken ?? null,
    userId: await keyValueStorage.get(StorageKeys.RI.ID),
    contentKey: await secureStorage.get(StorageKeys.RI.CONTENT_KEY),
    isLocationReporting: isFeatureOn && (await getLocationTrackingForUser()) === 'true',
    isRIGhostingOn: await readGhosting(),
    reportingRate: configuration?.reportingRate ?? '',
    sampleRate: configuration?.sampleRate ?? '',
  };
};

/** Without a timer the record says that none runs. */
const buildVizeZiduvConfig = (timer?: SharedTimer, alertId?: string) => ({
  isVizeZiduvRunning: Boolean(timer),
  baseIncidentUrl: globalBaseUrls.currentIncidentEnvironment,
  accessToken: timer ? authorizationManager.accessToken : null,
  jwtToken: timer ? authorizationManager.jwtToken : null,
  eventTimerId: timer?.eventTimerId ?? null,
  timeStampStart: timer?.timeStampStart ?? null,
  timeStampEnd: timer?.timeStampEnd ?? null,
  timeZone: timer?.timeZoneStr ?? null,
  eventTimerType: timer?.eventTimerType ?? null,
  savedIncidentAlertId: alertId ?? null,
});

const groupIds: Readonly<Record<string, string>> = {
  [Constants.HALVERN]: Constants.APP_GROUP_IDENTIFIER_HALVERN,
  [Constants.ARDENIX]: Constants.APP_GROUP_IDENTIFIER_ARDENIX,
  [Constants.FAROVIA]: Constants.APP_GROUP_IDENTIFIER_FAROVIA,
};

const stateKey = 'halvernAppState';

/** Starts the write; nobody waits for it. All but the application's state holds tokens or keys. */
const saveToAppGroup = async (value: unknown, key: string): Promise<void> => {
  const groupId = groupIds[AppConfig.Brand ?? ''];
  if (!groupId) return;
  log('APP GROUP', 'write', key);
  void appGroup
    .write(groupId, key, JSON.stringify(value), { secret: key !== stateKey })
    .catch(() => log('APP GROUP', 'not written', key));
};

const saveSession = async (): Promise<void> => saveToAppGroup(await buildSessionRecord(), 'halvernData');
const saveRIConfig = async (): Promise<void> => saveToAppGroup(await buildRIConfig(), 'appRiConfigKey');
const saveVizeZiduvConfig = (timer?: SharedTimer, alertId?: string): Promise<void> =>
  saveToAppGroup(buildVizeZiduvConfig(timer, alertId), 'appVizeZiduvConfigKey');

/** What the native parts of iOS read: the location monitor and the notification extension. */
export const SharedGroupService = {
  saveToAppGroup,
  saveRIConfig,
  saveVizeZiduvConfig,
  synchronize: async (state: ApplicationStateName): Promise<void> => {
    await saveToAppGroup(state, stateKey);
    if (state === 'background') await saveSession();
  },
  /** After a sign-out: no record keeps a token of the last person. */
  forgetPerson: async (): Promise<void> => {
    await Promise.all([saveSession(), saveRIConfig(), saveVizeZiduvConfig()]);
  },
};
