import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { isIOS } from '../config/AppConfig';
import { StorageKeys } from '../config/StorageKeys';
import type { WeatherSubscriptions } from '../config/WeatherSubscriptions';
import { SharedGroupService } from '../lifecycle/SharedGroupService';
import { askForBackgroundPosition } from '../location/askForBackgroundPosition';
import { syncUserIdsForLocationTracking } from '../location/getLocationTrackingForUser';
import { trackLocation } from '../location/LocationTrackingService';
import { setupLocationTracking } from '../location/setupLocationTracking';
import { ports } from '../ports';
import type { AppThunk } from '../store/types';
import { savedCommunityEventsKey } from './isCommunityEventOn';
import { storedFlag } from './readStoredJson';
import {
  changeAllowCommunityBasedEvents,
  changeAllowLocationBasedAlerts,
  changeLocationReporting,
  changePreciseLocation,
  changeSubscriptionsHelper,
  changeSubscriptionsList,
  type SubscriptionsHelper,
} from './settingsReducer';

export const changeSetting_AllowCommunityBasedEvents =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(await savedCommunityEventsKey(), allow);
    dispatch(changeAllowCommunityBasedEvents(allow));
  };

export const changeSetting_AllowLocationBasedAlerts =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS, allow);
    dispatch(changeAllowLocationBasedAlerts(allow));
  };

/** The service hears of the new choice at once, with a report that carries it. */
export const changeSetting_GhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(ports.changeGhostingLocation(isGhosting));
    await trackLocation();
    if (isIOS) await SharedGroupService.saveRIConfig();
  };

export const changeSetting_LocationReporting =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(changeLocationReporting(allow));
    if (allow) await askForBackgroundPosition();
    await syncUserIdsForLocationTracking(allow);
    await setupLocationTracking(allow);
  };

export const changeSetting_PreciseLocation =
  (isPrecise: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(StorageKeys.SETTINGS.PRECISE_LOCATION_SHARING, isPrecise);
    dispatch(changePreciseLocation(isPrecise));
  };

/** Counts the event types of which every level is on. */
const summariseSubscriptions = (subscriptions: WeatherSubscriptions): SubscriptionsHelper => {
  const summary: SubscriptionsHelper = { totalCount: 0 };
  Object.entries(subscriptions).forEach(([group, events]) => {
    const isWhole = Object.entries(events).map(([event, levels]) => {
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
    const summary = summariseSubscriptions(subscriptions);
    await keyValueStorage.set(StorageKeys.SETTINGS.SUBSCRIPTIONS, JSON.stringify(subscriptions));
    await keyValueStorage.set(StorageKeys.SETTINGS.SUBSCRIPTIONS_HELPER, JSON.stringify(summary));
    dispatch(changeSubscriptionsList(subscriptions));
    dispatch(changeSubscriptionsHelper(summary));
  };
