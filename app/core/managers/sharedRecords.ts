import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/globalBaseUrls';
import { authorizationManager } from '../network/authorizationManager';
import { storedFlag } from '../settings/storedFlag';
import { currentStore } from '../store/currentStore';
import { getLocationTrackingForUser } from './getLocationTrackingForUser';
import { LocationService } from './LocationService';

/** The timer's fields that the native monitor sends on. */
export interface SharedTimer {
  eventTimerId: string;
  timeStampStart: string;
  timeStampEnd: string;
  timeZoneStr: string;
  eventTimerType: number;
}

// The fields keep their names and forms: compiled native code reads them.

export const buildSessionRecord = async () => {
  const { featuresReducer, loginReducer, permissionsReducer, settingsReducer } = currentStore.getState();
  return {
    isLoggedIn: loginReducer.isLoggedIn,
    baseUrl: globalBaseUrls.currentEnvironment,
    currentEnv: await keyValueStorage.get(Constants.CURRENT_ENVIRONMENT),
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

export const buildRIConfig = async () => {
  const { configuration } = currentStore.getState().profileRIReducer;
  const isFeatureOn = await storedFlag.read(Constants.RI.FEATURE_LOCATION_REPORTING);
  return {
    baseRIUrl: `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`,
    brand: AppConfig.Brand,
    token: authorizationManager.rivoToken ?? null,
    userId: await keyValueStorage.get(Constants.RI.ID),
    contentKey: await secureStorage.get(Constants.RI.CONTENT_KEY),
    isLocationReporting: isFeatureOn && (await getLocationTrackingForUser()) === 'true',
    isRIGhostingOn: await storedFlag.read(Constants.SETTINGS.GHOST_LOCATION),
    reportingRate: configuration?.reportingRate ?? '',
    sampleRate: configuration?.sampleRate ?? '',
  };
};

/** Without a timer the record says that none runs. */
export const buildVizeZiduvConfig = (timer?: SharedTimer, alertId?: string) => ({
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
