import { StorageKeys } from '../../core/config/StorageKeys';
import { featureManager } from '../../core/store/featureManager';
import {
  type FeaturesState,
  toggleArdenixMapAlerts,
  toggleDeviceIdOption,
  toggleFilterOption,
  toggleGeofenceBoundaryOption,
  toggleInternalConferenceOption,
  toggleMockedData,
  toggleNotificationRangeOption,
  togglePreciseLocationSharingOption,
  toggleRIPanicNumber,
  toggleSelectAll,
  toggleSOSMultipleNumberOption,
  toggleUpdateAppOption,
  toggleUseMockedData,
  toggleWeatherOption,
} from '../../core/store/featuresReducer';
import type { TextKey } from '../../localization/types';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';

interface FeatureRow {
  /** The end of its automation ids. */
  id: string;
  title: TextKey;
  storageKey: StorageKey;
  field: keyof FeaturesState;
  toggle: (isOn: boolean) => { type: string };
}

const row = (
  id: string,
  title: TextKey,
  storageKey: StorageKey,
  field: keyof FeaturesState,
  toggle: FeatureRow['toggle'],
): FeatureRow => ({ id, title, storageKey, field, toggle });

const featuresArrayDefault: readonly FeatureRow[] = [
  row(
    'Filter',
    'showFilterOptionText',
    StorageKeys.IS_FILTER_OPTION_ON,
    'isFilterOptionOn',
    toggleFilterOption,
  ),
  row(
    'InternalConference',
    'showInternalConferenceOptionText',
    StorageKeys.IS_INTERNAL_CONFERENCE_ON,
    'isInternalConferenceOn',
    toggleInternalConferenceOption,
  ),
  row('Weather', 'showWeatherText', StorageKeys.IS_WEATHER_ON, 'isWeather', toggleWeatherOption),
  row(
    'MapAlertDetails',
    'showMapAlertDetails',
    StorageKeys.IS_MAP_ALERT_DETAILS_ON,
    'isMapAlertsOn',
    toggleArdenixMapAlerts,
  ),
  row(
    'ShowDeviceID',
    'showDeviceIDText',
    StorageKeys.IS_SHOW_DEVICE_ID,
    'isShowDeviceID',
    toggleDeviceIdOption,
  ),
  row('UpdateApp', 'showUpdateAppText', StorageKeys.IS_UPDATE_APP_ON, 'isUpdateAppOn', toggleUpdateAppOption),
  row(
    'HideMockData',
    'hideMockData',
    StorageKeys.IS_MOCK_DATA_HIDDEN,
    'isMockedDataHidden',
    toggleMockedData,
  ),
  row('UseMockData', 'useMockDataText', StorageKeys.USE_MOCK_DATA, 'useMockData', toggleUseMockedData),
  row(
    'SOSMultipleNumber',
    'SOSMultipleNumberDev',
    StorageKeys.SOS_MULTIPLE_NUMBER_ON,
    'isSOSMultipleNumber',
    toggleSOSMultipleNumberOption,
  ),
  row(
    'RIPanicNumber',
    'RIPanicNumberDev',
    StorageKeys.RI_PANIC_NUMBER,
    'isRIPanicNumber',
    toggleRIPanicNumber,
  ),
  row(
    'PreciseLocationSharing',
    'preciseLocationSharingText',
    StorageKeys.PRECISE_LOCATION_SHARING,
    'isPreciseLocationSharing',
    togglePreciseLocationSharingOption,
  ),
  row(
    'GeofenceBoundary',
    'GeofenceBoundary',
    StorageKeys.GEOFENCE_BOUNDARY,
    'isGeofenceBoundary',
    toggleGeofenceBoundaryOption,
  ),
];

const notificationRange = row(
  'NotificationRange',
  'notificationRangeDev',
  StorageKeys.IS_NOTIFICATION_RANGE_ON,
  'isNotificationRange',
  toggleNotificationRangeOption,
);
const selectAll = row(
  'SelectAll',
  'showSelectAll',
  StorageKeys.IS_SELECT_ALL_ON,
  'isSelectAllOn',
  toggleSelectAll,
);

/** The features that can be switched in the running brand. */
export const featuresList = (): readonly FeatureRow[] => [
  ...featuresArrayDefault,
  featureManager.IsHVApp ? notificationRange : selectAll,
];
