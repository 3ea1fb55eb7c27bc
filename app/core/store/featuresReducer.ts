import { Brand } from '../config/AppConfig';
import { Constants } from '../config/Constants';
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

const toggleCreator = (type: string, field: string) => makeActionCreator<[isOn: boolean]>(type, field);

export const toggleLanguageSelection = toggleCreator('TOGGLE_LANGUAGE_SELECTION', 'isLanguageSelectionOn');
export const toggleSelectAll = toggleCreator('TOGGLE_SELECT_ALL', 'isSelectAllOn');
export const toggleFilterOption = toggleCreator('TOGGLE_FILTER_OPTION', 'isFilterOptionOn');
export const toggleInternalConferenceOption = toggleCreator(
  'TOGGLE_INTERNAL_CONFERENCE',
  'isInternalConferenceOn',
);
export const toggleUserLocationOption = toggleCreator('TOGGLE_USER_LOCATION', 'isUserLocationOn');
export const toggleWeatherOption = toggleCreator('TOGGLE_WEATHER', 'isWeather');
export const toggleUpdateAppOption = toggleCreator('TOGGLE_UPDATE_APP', 'isUpdateAppOn');
export const setDownloadLinkOption = makeActionCreator<[downloadLink: string | null]>(
  'SET_DOWNLOAD_LINK',
  'downloadLink',
);
export const toggleDeviceIdOption = toggleCreator('TOGGLE_DEVICE_ID', 'isShowDeviceID');
export const toggleFeedEventsOption = toggleCreator('TOGGLE_FEED_EVENTS', 'isFeedEvents');
export const toggleArdenixMapAlerts = toggleCreator('TOGGLE_ARDENIX_MAP_ALERTS', 'isMapAlertsOn');
export const toggleMockedData = toggleCreator('IS_MOCK_DATA_HIDDEN', 'isMockedDataHidden');
export const toggleUseMockedData = toggleCreator('USE_MOCK_DATA', 'useMockData');
export const toggleNotificationRangeOption = toggleCreator('NOTIFICATION_RANGE', 'isNotificationRange');
export const toggleSOSMultipleNumberOption = toggleCreator('SOS_MULTIPLE_NUMBER_ON', 'isSOSMultipleNumber');
export const toggleRIPanicNumber = toggleCreator('TOGGLE_RI_PANIC_NUMBER', 'isRIPanicNumber');
export const togglePreciseLocationSharingOption = toggleCreator(
  'TOGGLE_PRECISE_LOCATION_SHARING',
  'isPreciseLocationSharing',
);
export const toggleGeofenceBoundaryOption = toggleCreator('TOGGLE_GEOFENCE_BOUNDARY', 'isGeofenceBoundary');

/** A handler that puts the action's field into the slice, under another name when one is given. */
const setting =
  (actionField: string, stateField: keyof FeaturesState = actionField as keyof FeaturesState) =>
  (state: FeaturesState, action: Record<string, unknown>): FeaturesState => ({
    ...state,
    [stateField]: action[actionField],
  });

/** Ardenix always filters by range, Farovia never does. */
const notificationRange = (isOn: boolean, before: boolean): boolean => {
  if (Brand === Constants.HALVERN) return isOn;
  if (Brand === Constants.ARDENIX) return true;
  return Brand === Constants.FAROVIA ? false : before;
};

export const featuresReducer = createReducer<FeaturesState>(initialState, {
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
  NOTIFICATION_RANGE: (state, { isNotificationRange }: { isNotificationRange: boolean }) => ({
    ...state,
    isNotificationRange: notificationRange(isNotificationRange, state.isNotificationRange),
  }),
  SOS_MULTIPLE_NUMBER_ON: setting('isSOSMultipleNumber'),
  TOGGLE_RI_PANIC_NUMBER: setting('isRIPanicNumber'),
  TOGGLE_PRECISE_LOCATION_SHARING: setting('isPreciseLocationSharing'),
  TOGGLE_GEOFENCE_BOUNDARY: setting('isGeofenceBoundary'),
});
