import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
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

interface FeatureRow {
  /** The end of its automation ids. */
  id: string;
  title: TextKey;
  storageKey: string;
  field: keyof FeaturesState;
  toggle: (isOn: boolean) => { type: string };
}

const row = (
  id: string,
  title: TextKey,
  storageKey: string,
  field: keyof FeaturesState,
  toggle: FeatureRow['toggle'],
): FeatureRow => ({ id, title, storageKey, field, toggle });

const featuresArrayDefault: readonly FeatureRow[] = [
  row(
    'Filter',
    'showFilterOptionText',
    Constants.IS_FILTER_OPTION_ON,
    'isFilterOptionOn',
    toggleFilterOption,
  ),
  row(
    'InternalConference',
    'showInternalConferenceOptionText',
    Constants.IS_INTERNAL_CONFERENCE_ON,
    'isInternalConferenceOn',
    toggleInternalConferenceOption,
  ),
  row('Weather', 'showWeatherText', Constants.IS_WEATHER_ON, 'isWeather', toggleWeatherOption),
  row(
    'MapAlertDetails',
    'showMapAlertDetails',
    Constants.IS_MAP_ALERT_DETAILS_ON,
    'isMapAlertsOn',
    toggleArdenixMapAlerts,
  ),
  row(
    'ShowDeviceID',
    'showDeviceIDText',
    Constants.IS_SHOW_DEVICE_ID,
    'isShowDeviceID',
    toggleDeviceIdOption,
  ),
  row('UpdateApp', 'showUpdateAppText', Constants.IS_UPDATE_APP_ON, 'isUpdateAppOn', toggleUpdateAppOption),
  row('HideMockData', 'hideMockData', Constants.IS_MOCK_DATA_HIDDEN, 'isMockedDataHidden', toggleMockedData),
  row('UseMockData', 'useMockDataText', Constants.USE_MOCK_DATA, 'useMockData', toggleUseMockedData),
  row(
    'SOSMultipleNumber',
    'SOSMultipleNumberDev',
    Constants.SOS_MULTIPLE_NUMBER_ON,
    'isSOSMultipleNumber',
    toggleSOSMultipleNumberOption,
  ),
  row('RIPanicNumber', 'RIPanicNumberDev', Constants.RI_PANIC_NUMBER, 'isRIPanicNumber', toggleRIPanicNumber),
  row(
    'PreciseLocationSharing',
    'preciseLocationSharingText',
    Constants.PRECISE_LOCATION_SHARING,
    'isPreciseLocationSharing',
    togglePreciseLocationSharingOption,
  ),
  row(
    'GeofenceBoundary',
    'GeofenceBoundary',
    Constants.GEOFENCE_BOUNDARY,
    'isGeofenceBoundary',
    toggleGeofenceBoundaryOption,
  ),
];

const notificationRange = row(
  'NotificationRange',
  'notificationRangeDev',
  Constants.IS_NOTIFICATION_RANGE_ON,
  'isNotificationRange',
  toggleNotificationRangeOption,
);
const selectAll = row(
  'SelectAll',
  'showSelectAll',
  Constants.IS_SELECT_ALL_ON,
  'isSelectAllOn',
  toggleSelectAll,
);

/** The features that can be switched in the running brand. */
export const featuresList = (): readonly FeatureRow[] => [
  ...featuresArrayDefault,
  AppConfig.Brand === Constants.HALVERN ? notificationRange : selectAll,
];
