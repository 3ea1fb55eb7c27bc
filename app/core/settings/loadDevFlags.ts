/*
 * Reads a fixed table of stored switches and dispatches one feature toggle for each, so that the
 * store agrees with the phone after a start. The environment is settled first, since in production
 * the update option is on whatever is stored. The flags are then read side by side, and the
 * dispatches follow in the order of the table.
 */
import { keyValueStorage } from '../../platform/keyValueStorage';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { Environment } from '../config/Environment';
import {
  toggleArdenixMapAlerts,
  toggleDeviceIdOption,
  toggleFeedEventsOption,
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
  toggleUserLocationOption,
  toggleWeatherOption,
} from '../store/featuresReducer';
import type { AppDispatch } from '../store/types';
import { storedFlag } from './storedFlag';

/**
 * Each pair ties a storage key to the action creator that takes its value. `as const` keeps the
 * pairs as tuples, so both halves keep their own types when they are taken apart.
 */
const toggles = [
  [Constants.IS_SELECT_ALL_ON, toggleSelectAll],
  [Constants.IS_FILTER_OPTION_ON, toggleFilterOption],
  [Constants.IS_INTERNAL_CONFERENCE_ON, toggleInternalConferenceOption],
  [Constants.IS_USER_LOCATION_ON, toggleUserLocationOption],
  [Constants.IS_WEATHER_ON, toggleWeatherOption],
  [Constants.IS_SHOW_DEVICE_ID, toggleDeviceIdOption],
  [Constants.IS_SHOW_FEED_EVENTS, toggleFeedEventsOption],
  [Constants.IS_MAP_ALERT_DETAILS_ON, toggleArdenixMapAlerts],
  [Constants.IS_UPDATE_APP_ON, toggleUpdateAppOption],
  [Constants.IS_MOCK_DATA_HIDDEN, toggleMockedData],
  [Constants.USE_MOCK_DATA, toggleUseMockedData],
  [Constants.IS_NOTIFICATION_RANGE_ON, toggleNotificationRangeOption],
  [Constants.SOS_MULTIPLE_NUMBER_ON, toggleSOSMultipleNumberOption],
  [Constants.RI_PANIC_NUMBER, toggleRIPanicNumber],
  [Constants.PRECISE_LOCATION_SHARING, togglePreciseLocationSharingOption],
  [Constants.GEOFENCE_BOUNDARY, toggleGeofenceBoundaryOption],
] as const;

/**
 * An environment stored on the phone wins over the configured one.
 */
const isProduction = async (): Promise<boolean> => {
  const stored = await keyValueStorage.get(Constants.CURRENT_ENVIRONMENT);
  return (stored ?? AppConfig.CurrentEnvironment) === Environment.Prod;
};

/** Restores the developer's toggles. Production always offers updates. */
export const loadDevFlags = async (dispatch: AppDispatch): Promise<void> => {
  const alwaysUpdates = await isProduction();
  // `Promise.all` keeps the order of its input, so `flags[index]` belongs to `toggles[index]`. One
  // rejected read rejects the whole before any toggle is dispatched.
  const flags = await Promise.all(toggles.map(([key]) => storedFlag.read(key)));
  toggles.forEach(([key, toggle], index) => {
    const isForced = alwaysUpdates && key === Constants.IS_UPDATE_APP_ON;
    dispatch(toggle(isForced || flags[index]));
  });
};
