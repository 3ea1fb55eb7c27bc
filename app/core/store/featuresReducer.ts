import type { UnknownAction } from 'redux';

import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { StorageKeys } from '../config/StorageKeys';
import { makeActionCreator } from './createReducer';
import { featureManager } from './featureManager';

/** A switch: the type of its action, its field in the slice, and the key under which the phone keeps it. */
const toggle = <const Type extends string, const Field extends string>(
  type: Type,
  field: Field,
  storageKey?: StorageKey,
) => {
  const create = (isOn: boolean) => ({ type, [field]: isOn }) as { type: Type } & Record<Field, boolean>;
  return Object.assign(create, { type, field, storageKey });
};

/** The developer's switches. The slice, its restoring and the developer menu follow from this table. */
export const developerToggles = {
  toggleLanguageSelection: toggle('TOGGLE_LANGUAGE_SELECTION', 'isLanguageSelectionOn'),
  toggleSelectAll: toggle('TOGGLE_SELECT_ALL', 'isSelectAllOn', StorageKeys.IS_SELECT_ALL_ON),
  toggleFilterOption: toggle('TOGGLE_FILTER_OPTION', 'isFilterOptionOn', StorageKeys.IS_FILTER_OPTION_ON),
  toggleInternalConferenceOption: toggle(
    'TOGGLE_INTERNAL_CONFERENCE',
    'isInternalConferenceOn',
    StorageKeys.IS_INTERNAL_CONFERENCE_ON,
  ),
  toggleUserLocationOption: toggle('TOGGLE_USER_LOCATION', 'isUserLocation', StorageKeys.IS_USER_LOCATION_ON),
  toggleWeatherOption: toggle('TOGGLE_WEATHER', 'isWeather', StorageKeys.IS_WEATHER_ON),
  toggleUpdateAppOption: toggle('TOGGLE_UPDATE_APP', 'isUpdateAppOn', StorageKeys.IS_UPDATE_APP_ON),
  toggleDeviceIdOption: toggle('TOGGLE_DEVICE_ID', 'isShowDeviceID', StorageKeys.IS_SHOW_DEVICE_ID),
  toggleFeedEventsOption: toggle('TOGGLE_FEED_EVENTS', 'isFeedEvents', StorageKeys.IS_SHOW_FEED_EVENTS),
  toggleArdenixMapAlerts: toggle(
    'TOGGLE_ARDENIX_MAP_ALERTS',
    'isMapAlertsOn',
    StorageKeys.IS_MAP_ALERT_DETAILS_ON,
  ),
  toggleMockedData: toggle('IS_MOCK_DATA_HIDDEN', 'isMockedDataHidden', StorageKeys.IS_MOCK_DATA_HIDDEN),
  toggleUseMockedData: toggle('USE_MOCK_DATA', 'useMockData', StorageKeys.USE_MOCK_DATA),
  toggleNotificationRangeOption: toggle(
    'NOTIFICATION_RANGE',
    'isNotificationRange',
    StorageKeys.IS_NOTIFICATION_RANGE_ON,
  ),
  toggleSOSMultipleNumberOption: toggle(
    'SOS_MULTIPLE_NUMBER_ON',
    'isSOSMultipleNumber',
    StorageKeys.SOS_MULTIPLE_NUMBER_ON,
  ),
  toggleRIPanicNumber: toggle('TOGGLE_RI_PANIC_NUMBER', 'isRIPanicNumber', StorageKeys.RI_PANIC_NUMBER),
  togglePreciseLocationSharingOption: toggle(
    'TOGGLE_PRECISE_LOCATION_SHARING',
    'isPreciseLocationSharing',
    StorageKeys.PRECISE_LOCATION_SHARING,
  ),
  toggleGeofenceBoundaryOption: toggle(
    'TOGGLE_GEOFENCE_BOUNDARY',
    'isGeofenceBoundary',
    StorageKeys.GEOFENCE_BOUNDARY,
  ),
};

export type DeveloperToggle = (typeof developerToggles)[keyof typeof developerToggles];

export type FeaturesState = Record<DeveloperToggle['field'], boolean> & { downloadFileLink: string | null };

const toggles: readonly DeveloperToggle[] = Object.values(developerToggles);

const initialState: FeaturesState = {
  ...(Object.fromEntries(toggles.map(({ field }) => [field, false])) as Record<
    DeveloperToggle['field'],
    boolean
  >),
  isFeedEvents: true,
  downloadFileLink: '',
};

interface LinkActions {
  SET_DOWNLOAD_LINK: { downloadLink: string | null };
}

export const setDownloadLinkOption = makeActionCreator<LinkActions>()('SET_DOWNLOAD_LINK', 'downloadLink');

/** Ardenix always filters by range, Farovia never does. */
const heeded = (field: DeveloperToggle['field'], isOn: boolean): boolean =>
  field === 'isNotificationRange' && !featureManager.IsHVApp ? featureManager.IsArdenixApp : isOn;

export const featuresReducer = (
  state: FeaturesState = initialState,
  action: UnknownAction = { type: '' },
): FeaturesState => {
  if (action.type === 'SET_DOWNLOAD_LINK')
    return {
      ...state,
      downloadFileLink: (action as UnknownAction & LinkActions['SET_DOWNLOAD_LINK']).downloadLink,
    };
  const turned = toggles.find(({ type }) => type === action.type);
  return turned ? { ...state, [turned.field]: heeded(turned.field, action[turned.field] === true) } : state;
};
