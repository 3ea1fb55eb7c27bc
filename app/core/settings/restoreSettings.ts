/*
 * Loads the stored settings into the store at a start. Each helper reads its keys and dispatches
 * what it finds or a default, and `restoreSettings` awaits the helpers one after another. Session
 * info and check-in follow the settings, and the user agent is handed on last. Nothing is caught
 * here, so a rejected step keeps the later ones from running.
 */
import { applicationInfo } from '../../platform/applicationInfo';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import type { WeatherSubscriptions } from '../config/WeatherSubscriptions';
import { ports } from '../ports';
import { featureManager } from '../store/featureManager';
import { setDownloadLinkOption } from '../store/featuresReducer';
import type { AppDispatch, AppThunk } from '../store/types';
import { savedCommunityEventsKey } from './communityEventsKey';
import { loadDevFlags } from './loadDevFlags';
import { readStoredJson } from './readStoredJson';
import {
  changeAllowCommunityBasedEvents,
  changeAllowLocationBasedAlerts,
  changePreciseLocation,
  changeSubscriptionsHelper,
  changeSubscriptionsList,
  setRIDistanceFilter,
  type SubscriptionsHelper,
} from './settingsReducer';
import { storedFlag } from './storedFlag';

/**
 * A stored distance wins; only a missing one lets the app's brand pick the default, which goes to
 * the store and not to storage.
 */
const restoreDistanceFilter = async (dispatch: AppDispatch): Promise<void> => {
  const stored = await keyValueStorage.get(Constants.FILTERS.DISTANCE);
  const usual = featureManager.IsVynApp
    ? Constants.DEFAULT_DISTANCE_FAROVIA
    : Constants.DEFAULT_DISTANCE_HALVERN;
  dispatch(setRIDistanceFilter(stored ?? usual));
};

const restoreChoices = async (dispatch: AppDispatch): Promise<void> => {
  const locationAlerts = await keyValueStorage.get(Constants.SETTINGS.ALLOW_LOCATION_BASED_ALERTS);
  // Missing counts as on here, unlike the two flags below: no entry gives true, "yes" gives false.
  dispatch(changeAllowLocationBasedAlerts((locationAlerts ?? 'true') === 'true'));
  dispatch(changeAllowCommunityBasedEvents(await storedFlag.read(await savedCommunityEventsKey())));
  dispatch(changePreciseLocation(await storedFlag.read(Constants.SETTINGS.PRECISE_LOCATION_SHARING)));
};

/**
 * An absent or unreadable entry dispatches nothing, so the value already in the store stays. List
 * and summary are looked at apart: one can be restored without the other.
 */
const restoreSubscriptions = async (dispatch: AppDispatch): Promise<void> => {
  const subscriptions = await readStoredJson<WeatherSubscriptions>(Constants.SETTINGS.SUBSCRIPTIONS);
  const summary = await readStoredJson<SubscriptionsHelper>(Constants.SETTINGS.SUBSCRIPTIONS_HELPER);
  if (subscriptions) dispatch(changeSubscriptionsList(subscriptions));
  if (summary) dispatch(changeSubscriptionsHelper(summary));
};

const restoreCheckIn = async (dispatch: AppDispatch): Promise<void> => {
  const address = await readStoredJson(Constants.CHECKIN_ADDRESS);
  if (address) dispatch({ type: 'CHECKED_IN', payload: address });
};

/** Brings everything that the person and the developer chose from the device's storage into the store. */
export const restoreSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  await restoreDistanceFilter(dispatch);
  await restoreChoices(dispatch);
  await restoreSubscriptions(dispatch);
  await loadDevFlags(dispatch);
  // With no link stored the null is dispatched as well.
  dispatch(setDownloadLinkOption(await keyValueStorage.get(Constants.MOCK_DOWNLOAD_LINK)));
  await ports.restoreSessionInfo();
  await restoreCheckIn(dispatch);
  ports.setUserAgent(await applicationInfo.webUserAgent());
};
