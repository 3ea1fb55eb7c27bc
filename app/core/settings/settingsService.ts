/*
 * Moves settings between the phone's storage and the store. At a start `restoreSettings` awaits
 * its helpers one after another; they read their keys, settle defaults and dispatch.
 * `restoreUsersSettings` covers location reporting, where the tracking itself has to be set up as
 * well. The change functions go the other way: those that write storage themselves do so before
 * they dispatch, so a failed write leaves the store as it was.
 */
import type { CheckInActions } from '../../checkin/shared/checkInReducer';
import type { CheckInAddress } from '../../checkin/types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { AppConfig, isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { deploymentSettings } from '../config/deploymentSettings';
import { Environment } from '../config/Environment';
import { StorageKeys } from '../config/StorageKeys';
import type { WeatherSubscriptions } from '../config/WeatherSubscriptions';
import { SharedGroupService } from '../lifecycle/SharedGroupService';
import { askForBackgroundPosition } from '../location/askForBackgroundPosition';
import {
  getLocationTrackingForUser,
  syncUserIdsForLocationTracking,
} from '../location/getLocationTrackingForUser';
import { trackLocation } from '../location/LocationTrackingService';
import { setupLocationTracking } from '../location/setupLocationTracking';
import { ports } from '../ports';
import type { ActionOf } from '../store/createReducer';
import { featureManager } from '../store/featureManager';
import { type DeveloperToggle, developerToggles, setDownloadLinkOption } from '../store/featuresReducer';
import type { AppDispatch, AppThunk } from '../store/types';
import { savedCommunityEventsKey } from './isCommunityEventOn';
import { readStoredJson, storedFlag } from './readStoredJson';
import {
  changeAllowCommunityBasedEvents,
  changeAllowLocationBasedAlerts,
  changeLocationReporting,
  changeMeasurement,
  changeMeasurementDistance,
  changePreciseLocation,
  changeSubscriptionsHelper,
  changeSubscriptionsList,
  setRIDistanceFilter,
  type SubscriptionsHelper,
} from './settingsReducer';

/**
 * An environment stored on the phone wins over the configured one.
 */
const isProduction = async (): Promise<boolean> => {
  const stored = await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT);
  return (stored ?? AppConfig.CurrentEnvironment) === Environment.Prod;
};

/** What a release offers; a development build starts with it, too. */
const isReleased = (key: string): boolean => {
  if (key === StorageKeys.IS_SHOW_FEED_EVENTS) return true;
  // In the other apps the map details depend on the list of features, like any key not named here.
  if (key === StorageKeys.IS_MAP_ALERT_DETAILS_ON && featureManager.IsArdenixApp) return true;
  return deploymentSettings.features.includes(key);
};

/** The switches of the developer menu may still lie on a phone that has a release now. */
const readToggle = async (key: StorageKey): Promise<boolean> => {
  // A stored switch counts only in a development build, and only if there is an entry: "false"
  // turns a feature off, while a missing entry falls back to what a release offers. The build is
  // asked first, so a release doesn't even read the key.
  const isSwitched = AppConfig.DevBuild && (await keyValueStorage.get(key)) !== null;
  return isSwitched ? storedFlag.read(key) : isReleased(key);
};

/** Restores the developer's toggles. Production always offers updates. */
const loadDevFlags = async (dispatch: AppDispatch): Promise<void> => {
  const alwaysUpdates = await isProduction();
  const restore = async (toggle: DeveloperToggle): Promise<void> => {
    const { storageKey } = toggle;
    // A toggle without a storage key is not restored and keeps the value it has in the store.
    if (!storageKey) return;
    const isForced = alwaysUpdates && storageKey === StorageKeys.IS_UPDATE_APP_ON;
    // When the toggle is forced, `||` skips the read.
    dispatch(toggle(isForced || (await readToggle(storageKey))));
  };
  // The reads run side by side, so the order of the dispatches isn't fixed and no toggle may count
  // on another. If one read rejects, the whole rejects, though other toggles may already have been
  // dispatched.
  await Promise.all(Object.values(developerToggles).map(restore));
};

/** Unit and distance belong together: with one of them missing both start anew. */
const restoreMeasurement = async (dispatch: AppDispatch): Promise<void> => {
  let unit = await keyValueStorage.get(StorageKeys.MEASUREMENT);
  let distance = await keyValueStorage.get(StorageKeys.MEASUREMENT_DISTANCES);
  // An empty text counts as missing, too. A stored "km" without a distance ends as "miles" and
  // "25", since a number can't be kept or chosen without its unit. The new pair is written back,
  // so storage and store agree.
  if (!unit || !distance) {
    unit = Constants.MILES;
    distance = Constants.DEFAULT_DISTANCE_HALVERN;
    await keyValueStorage.set(StorageKeys.MEASUREMENT, unit);
    await keyValueStorage.set(StorageKeys.MEASUREMENT_DISTANCES, distance);
  }
  dispatch(changeMeasurement(unit));
  dispatch(changeMeasurementDistance(distance));
};

/**
 * Unlike the measurement, the default goes only into the store. Storage stays without an entry, so
 * the brand's default is worked out anew at each start until a distance is stored.
 */
const restoreFilter_DistanceFilter = async (dispatch: AppDispatch): Promise<void> => {
  const stored = await keyValueStorage.get(StorageKeys.FILTERS.DISTANCE);
  const usual = featureManager.IsVynApp
    ? Constants.DEFAULT_DISTANCE_FAROVIA
    : Constants.DEFAULT_DISTANCE_HALVERN;
  dispatch(setRIDistanceFilter(stored ?? usual));
};

const restoreChoices = async (dispatch: AppDispatch): Promise<void> => {
  const { ALLOW_LOCATION_BASED_ALERTS } = StorageKeys.SETTINGS;
  // Background runs read it from storage: on is what stands there, not what is missing.
  if ((await keyValueStorage.get(ALLOW_LOCATION_BASED_ALERTS)) === null)
    await storedFlag.write(ALLOW_LOCATION_BASED_ALERTS, true);
  // Read after the write above, so a missing entry comes out as on, while a stored "yes" comes out
  // as off.
  dispatch(changeAllowLocationBasedAlerts(await storedFlag.read(ALLOW_LOCATION_BASED_ALERTS)));
  // The key carries the stored account id, so it has to be worked out before the flag can be read.
  dispatch(changeAllowCommunityBasedEvents(await storedFlag.read(await savedCommunityEventsKey())));
  dispatch(changePreciseLocation(await storedFlag.read(StorageKeys.SETTINGS.PRECISE_LOCATION_SHARING)));
  // The reports themselves go on with the person's account, also without a network.
  dispatch(changeLocationReporting((await getLocationTrackingForUser()) === 'true'));
};

const restoreSetting_Subscriptions = async (dispatch: AppDispatch): Promise<void> => {
  // The summary is taken as it was stored and not counted again from the list;
  // `changeSetting_Subscriptions` writes both from one choice. Without an entry nothing is
  // dispatched, and the store keeps its value.
  const subscriptions = await readStoredJson<WeatherSubscriptions>(StorageKeys.SETTINGS.SUBSCRIPTIONS);
  const summary = await readStoredJson<SubscriptionsHelper>(StorageKeys.SETTINGS.SUBSCRIPTIONS_HELPER);
  if (subscriptions) dispatch(changeSubscriptionsList(subscriptions));
  if (summary) dispatch(changeSubscriptionsHelper(summary));
};

const restoreCheckIn = async (dispatch: AppDispatch): Promise<void> => {
  const payload = await readStoredJson<CheckInAddress>(StorageKeys.CHECKIN_ADDRESS);
  // `satisfies` checks the literal against the check-in reducer's own action, so only types are
  // needed from there and a changed payload shows at compile time.
  if (payload) dispatch({ type: 'CHECKED_IN', payload } satisfies ActionOf<CheckInActions, 'CHECKED_IN'>);
};

/** Brings everything that the person and the developer chose from the device's storage into the store. */
export const restoreSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  await restoreMeasurement(dispatch);
  await restoreFilter_DistanceFilter(dispatch);
  await restoreChoices(dispatch);
  await restoreSetting_Subscriptions(dispatch);
  await loadDevFlags(dispatch);
  // With no link stored the null is dispatched as well.
  dispatch(setDownloadLinkOption(await keyValueStorage.get(StorageKeys.MOCK_DOWNLOAD_LINK)));
  // Awaited, so the check-in is restored only after the session info.
  await ports.restoreSessionInfo();
  await restoreCheckIn(dispatch);
};

/**
 * `restoreChoices` puts the same answer into the store but leaves the tracking alone; this one
 * also passes it to the setup.
 */
const restoreSetting_LocationReporting = async (dispatch: AppDispatch): Promise<void> => {
  const answer = await getLocationTrackingForUser();
  dispatch(changeLocationReporting(answer === 'true'));
  await setupLocationTracking(answer);
};

/** The settings that need a signed-in person. */
export const restoreUsersSettings = (): AppThunk<Promise<void>> => (dispatch) =>
  restoreSetting_LocationReporting(dispatch);

export const changeSetting_AllowCommunityBasedEvents =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The id is read at the moment of the change, so the choice lands under the person whose
    // profile is stored now.
    await storedFlag.write(await savedCommunityEventsKey(), allow);
    dispatch(changeAllowCommunityBasedEvents(allow));
  };

export const changeSetting_AllowLocationBasedAlerts =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Off is stored as "false" and not removed: without an entry `restoreChoices` would turn it on
    // again at the next start.
    await storedFlag.write(StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS, allow);
    dispatch(changeAllowLocationBasedAlerts(allow));
  };

/** The service hears of the new choice at once, with a report that carries it. */
export const changeSetting_GhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(ports.changeGhostingLocation(isGhosting));
    // Has to wait for the change above, or the report could still carry the former choice.
    await trackLocation();
    if (isIOS) await SharedGroupService.saveRIConfig();
  };

/** Only who has an account for it can report: for anybody else it stays off. */
export const changeSetting_LocationReporting =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await syncUserIdsForLocationTracking(allow);
    // Read back after the sync. The store, the question to the person and the setup follow this
    // answer and not `allow`, which is only the wish.
    const isOn = (await getLocationTrackingForUser()) === 'true';
    dispatch(changeLocationReporting(isOn));
    // Asked before the setup and only when reporting is on. Turning it off skips the question but
    // still reaches the setup, with false.
    if (isOn) await askForBackgroundPosition();
    await setupLocationTracking(isOn);
  };

export const changeSetting_PreciseLocation =
  (isPrecise: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // No default is needed for this key: `restoreChoices` reads a missing entry as off.
    await storedFlag.write(StorageKeys.SETTINGS.PRECISE_LOCATION_SHARING, isPrecise);
    dispatch(changePreciseLocation(isPrecise));
  };

/** Counts the event types of which every level is on. */
const summariseSubscriptions = (subscriptions: WeatherSubscriptions): SubscriptionsHelper => {
  const summary: SubscriptionsHelper = { totalCount: 0 };
  // For Hot with "Excessive Heat" (Watch and Warning on) and "Heat" (Advisory on, Warning off)
  // this gives "HotExcessive Heat" true, "HotHeat" false and Hot 1. A group with nothing whole
  // gets 0; a group that isn't in the choice gets no entry at all.
  Object.entries(subscriptions).forEach(([group, events]) => {
    const isWhole = Object.entries(events).map(([event, levels]) => {
      // `every` is true for an empty list, so an event type without levels counts as on.
      const isOn = Object.values(levels).every(Boolean);
      // The same event type can stand in two groups.
      summary[`${group}${event}`] = isOn;
      return isOn;
    });
    const count = isWhole.filter(Boolean).length;
    summary[group] = count;
    summary.totalCount += count;
  });
  return summary;
};

export const changeSetting_Subscriptions =
  (subscriptions: WeatherSubscriptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Counted once and used for both storage and store, so the two can't differ in how they count.
    const summary = summariseSubscriptions(subscriptions);
    await keyValueStorage.set(StorageKeys.SETTINGS.SUBSCRIPTIONS, JSON.stringify(subscriptions));
    await keyValueStorage.set(StorageKeys.SETTINGS.SUBSCRIPTIONS_HELPER, JSON.stringify(summary));
    // Storage has the list as it was given; the reducer fills in the groups left out, now and
    // again after the next restore.
    dispatch(changeSubscriptionsList(subscriptions));
    dispatch(changeSubscriptionsHelper(summary));
  };
