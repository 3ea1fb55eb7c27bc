import { AppConfig } from '../config/AppConfig';
import { brandWords } from '../config/Constants';
import { createReducer, makeActionCreator } from './createReducer';

/** The developer's feature toggles. */
export interface FeaturesState {
  isLanguageSelectionOn: boolean;
  isSelectAllOn: boolean;
  isFilterOptionOn: boolean;
  isInternalConferenceOn: boolean;
  isUserLocation: boolean;
  isWeather: boolean;
  downloadFileLink?: string | null;
  isUpdateAppOn: boolean;
  isShowDeviceID: boolean;
  isFeedEvents: boolean;
  isMapAlertsOn: boolean;
  isMockedDataHidden: boolean;
  useMockData: boolean;
  isNotificationRange: boolean;
  isSOSMultipleNumber: boolean;
  isRIPanicNumber: boolean;
  isPreciseLocationSharing?: boolean;
  isGeofenceBoundary: boolean;
}

const initialState: FeaturesState = {
  isLanguageSelectionOn: false,
  isSelectAllOn: false,
  isFilterOptionOn: false,
  isInternalConferenceOn: false,
  isUserLocation: false,
  isWeather: false,
  downloadFileLink: '',
  isUpdateAppOn: false,
  isShowDeviceID: false,
  isFeedEvents: true,
  isMapAlertsOn: false,
  isMockedDataHidden: false,
  useMockData: false,
  isNotificationRange: false,
  isSOSMultipleNumber: false,
  isRIPanicNumber: false,
  isGeofenceBoundary: false,
};

export interface FeaturesActions {
  TOGGLE_LANGUAGE_SELECTION: { isLanguageSelectionOn: boolean };
  TOGGLE_SELECT_ALL: { isSelectAllOn: boolean };
  TOGGLE_FILTER_OPTION: { isFilterOptionOn: boolean };
  TOGGLE_INTERNAL_CONFERENCE: { isInternalConferenceOn: boolean };
  TOGGLE_USER_LOCATION: { isUserLocationOn: boolean };
  TOGGLE_WEATHER: { isWeather: boolean };
  TOGGLE_UPDATE_APP: { isUpdateAppOn: boolean };
  SET_DOWNLOAD_LINK: { downloadLink: string | null };
  TOGGLE_DEVICE_ID: { isShowDeviceID: boolean };
  TOGGLE_FEED_EVENTS: { isFeedEvents: boolean };
  TOGGLE_ARDENIX_MAP_ALERTS: { isMapAlertsOn: boolean };
  IS_MOCK_DATA_HIDDEN: { isMockedDataHidden: boolean };
  USE_MOCK_DATA: { useMockData: boolean };
  NOTIFICATION_RANGE: { isNotificationRange: boolean };
  SOS_MULTIPLE_NUMBER_ON: { isSOSMultipleNumber: boolean };
  TOGGLE_RI_PANIC_NUMBER: { isRIPanicNumber: boolean };
  TOGGLE_PRECISE_LOCATION_SHARING: { isPreciseLocationSharing: boolean };
  TOGGLE_GEOFENCE_BOUNDARY: { isGeofenceBoundary: boolean };
}

const action = makeActionCreator<FeaturesActions>();

export const toggleLanguageSelection = action('TOGGLE_LANGUAGE_SELECTION', 'isLanguageSelectionOn');
export const toggleSelectAll = action('TOGGLE_SELECT_ALL', 'isSelectAllOn');
export const toggleFilterOption = action('TOGGLE_FILTER_OPTION', 'isFilterOptionOn');
export const toggleInternalConferenceOption = action('TOGGLE_INTERNAL_CONFERENCE', 'isInternalConferenceOn');
export const toggleUserLocationOption = action('TOGGLE_USER_LOCATION', 'isUserLocationOn');
export const toggleWeatherOption = action('TOGGLE_WEATHER', 'isWeather');
export const toggleUpdateAppOption = action('TOGGLE_UPDATE_APP', 'isUpdateAppOn');
export const setDownloadLinkOption = action('SET_DOWNLOAD_LINK', 'downloadLink');
export const toggleDeviceIdOption = action('TOGGLE_DEVICE_ID', 'isShowDeviceID');
export const toggleFeedEventsOption = action('TOGGLE_FEED_EVENTS', 'isFeedEvents');
export const toggleArdenixMapAlerts = action('TOGGLE_ARDENIX_MAP_ALERTS', 'isMapAlertsOn');
export const toggleMockedData = action('IS_MOCK_DATA_HIDDEN', 'isMockedDataHidden');
export const toggleUseMockedData = action('USE_MOCK_DATA', 'useMockData');
export const toggleNotificationRangeOption = action('NOTIFICATION_RANGE', 'isNotificationRange');
export const toggleSOSMultipleNumberOption = action('SOS_MULTIPLE_NUMBER_ON', 'isSOSMultipleNumber');
export const toggleRIPanicNumber = action('TOGGLE_RI_PANIC_NUMBER', 'isRIPanicNumber');
export const togglePreciseLocationSharingOption = action(
  'TOGGLE_PRECISE_LOCATION_SHARING',
  'isPreciseLocationSharing',
);
export const toggleGeofenceBoundaryOption = action('TOGGLE_GEOFENCE_BOUNDARY', 'isGeofenceBoundary');

/** A handler that puts the action's field into the slice, under another name when one is given. */
const setting =
  (actionField: string, stateField: keyof FeaturesState = actionField as keyof FeaturesState) =>
  (state: FeaturesState, action: Record<string, unknown>): FeaturesState => ({
    ...state,
    [stateField]: action[actionField],
  });

/** Ardenix always filters by range, Farovia never does. */
const notificationRange = (isOn: boolean, before: boolean): boolean => {
  const { Brand } = AppConfig;
  if (Brand === brandWords.HALVERN) return isOn;
  if (Brand === brandWords.ARDENIX) return true;
  return Brand === brandWords.FAROVIA ? false : before;
};

export const featuresReducer = createReducer<FeaturesState, FeaturesActions>(initialState)({
  TOGGLE_LANGUAGE_SELECTION: setting('isLanguageSelectionOn'),
  TOGGLE_SELECT_ALL: setting('isSelectAllOn'),
  TOGGLE_FILTER_OPTION: setting('isFilterOptionOn'),
  TOGGLE_INTERNAL_CONFERENCE: setting('isInternalConferenceOn'),
  TOGGLE_USER_LOCATION: setting('isUserLocationOn', 'isUserLocation'),
  TOGGLE_WEATHER: setting('isWeather'),
  TOGGLE_UPDATE_APP: setting('isUpdateAppOn'),
  SET_DOWNLOAD_LINK: setting('downloadLink', 'downloadFileLink'),
  TOGGLE_DEVICE_ID: setting('isShowDeviceID'),
  TOGGLE_FEED_EVENTS: setting('isFeedEvents'),
  TOGGLE_ARDENIX_MAP_ALERTS: setting('isMapAlertsOn'),
  IS_MOCK_DATA_HIDDEN: setting('isMockedDataHidden'),
  USE_MOCK_DATA: setting('useMockData'),
  NOTIFICATION_RANGE: (state, { isNotificationRange }) => ({
    ...state,
    isNotificationRange: notificationRange(isNotificationRange, state.isNotificationRange),
  }),
  SOS_MULTIPLE_NUMBER_ON: setting('isSOSMultipleNumber'),
  TOGGLE_RI_PANIC_NUMBER: setting('isRIPanicNumber'),
  TOGGLE_PRECISE_LOCATION_SHARING: setting('isPreciseLocationSharing'),
  TOGGLE_GEOFENCE_BOUNDARY: setting('isGeofenceBoundary'),
});
