/*
 * Runs the settings through a started app without a person: texts are laid into the phone's
 * storage, `restoreSettings` is dispatched and the state is compared. What a start or a change has
 * stored is still there for the next start in the same test, which the tests on persons and
 * subscriptions rely on.
 */
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import type { BrandWord } from '../config/Constants';
import { noWeatherSubscriptions } from '../config/WeatherSubscriptions';
import { currentStore } from '../store/currentStore';
import { isCommunityEventOn } from './isCommunityEventOn';
import {
  changeSetting_AllowCommunityBasedEvents,
  changeSetting_Subscriptions,
  restoreSettings,
} from './settingsService';

/** A start that finds this on the phone, beside what the last one has left. */
const restore = async (stored: Record<string, string> = {}, brand?: BrandWord) => {
  const { dispatch, getState } = await startApp({ person: null, brand });
  // Laid down after the start and before the restore, so these texts replace whatever the start
  // itself has written under the same keys.
  Object.entries(stored).forEach(([key, text]) => phone.storage.set(key, text));
  await dispatch(restoreSettings());
  return getState();
};

it('starts with the defaults', async () => {
  const { settingsReducer, featuresReducer } = await restore();
  expect(settingsReducer).toMatchObject({
    measurement: 'miles',
    measurementDistance: '25',
    filters: { distance: '25' },
    allowLocationBasedAlerts: true,
    allowCommunityBasedEvents: false,
    subscriptions: noWeatherSubscriptions,
    subscriptionsHelper: { totalCount: 0 },
  });
  expect(featuresReducer.isUpdateAppOn).toBe(true);
  // The first restore put its default distance only into the store and not into storage, so the
  // other brand's "5" can show here.
  expect((await restore({}, 'farovia')).settingsReducer.filters.distance).toBe('5');
});

it('takes what was stored; only "true" is on', async () => {
  // The id under `RI_ID` also stands in the list of those who report, so reporting is expected to
  // be on.
  const state = await restore({
    distanceFilter: '40',
    ALLOW_LOCATION_BASED_ALERTS: 'yes',
    IS_SELECT_ALL_ON: 'true',
    IS_SHOW_FEED_EVENTS: 'TRUE',
    IS_UPDATE_APP_ON: 'false',
    current_environment: 'ProdEU',
    MOCK_DOWNLOAD_LINK: 'a.pdf',
    RI_ID: 'p/1',
    USERS_WITH_LOCATION_REPORTING_ON: '["p/1"]',
  });
  expect(state.settingsReducer).toMatchObject({
    isLocationReporting: true,
    filters: { distance: '40' },
    allowLocationBasedAlerts: false,
  });
  // Without a stored switch feed events would be on. "TRUE" is a stored switch that isn't "true",
  // so it turns them off.
  expect(state.featuresReducer).toMatchObject({
    isSelectAllOn: true,
    isFeedEvents: false,
    isUpdateAppOn: false,
    downloadFileLink: 'a.pdf',
  });
});

it('goes on behind a damaged entry', async () => {
  // Both JSON texts are cut short and count as absent; the flag behind them must still arrive.
  const state = await restore({
    USER_DETAILS: '{"id"',
    SUBSCRIPTION: 'half a te',
    USE_MOCK_DATA: 'true',
  });
  expect(state.settingsReducer.subscriptions).toEqual(noWeatherSubscriptions);
  expect(state.featuresReducer.useMockData).toBe(true);
});

it('keeps the community events of each person apart', async () => {
  // Needed only for the profile it lays down: the change that follows takes the id for its key
  // from there.
  await restore({ USER_DETAILS: '{"id":"ann"}' });
  await currentStore.dispatch(changeSetting_AllowCommunityBasedEvents(true));
  expect((await restore()).settingsReducer.allowCommunityBasedEvents).toBe(true);
  expect([await isCommunityEventOn('ann'), await isCommunityEventOn('sam')]).toEqual([true, false]);
  const sam = await restore({ USER_DETAILS: '{"id":"sam"}' });
  expect(sam.settingsReducer.allowCommunityBasedEvents).toBe(false);
});

it('counts the event types that are on as a whole', async () => {
  const { dispatch, getState } = await startApp({ person: null });
  // Only "Excessive Heat" has every level on, so Hot and the total are both 1, while "HotHeat" is
  // false.
  const hot = { 'Excessive Heat': { Watch: true, Warning: true }, Heat: { Advisory: true, Warning: false } };
  await dispatch(changeSetting_Subscriptions({ ...noWeatherSubscriptions, Hot: hot }));
  const summary = { totalCount: 1, Hot: 1, 'HotExcessive Heat': true, HotHeat: false, Cold: 0, Flood: 0 };
  expect(getState().settingsReducer.subscriptionsHelper).toMatchObject(summary);
  // The new start takes list and summary from their two stored entries and doesn't count again.
  expect((await restore()).settingsReducer).toMatchObject({
    subscriptions: { Hot: hot },
    subscriptionsHelper: summary,
  });
  // Groups that a change leaves out are off.
  const { Marine = {} } = noWeatherSubscriptions;
  await dispatch(changeSetting_Subscriptions({ Marine }));
  expect(getState().settingsReducer.subscriptions).toEqual(noWeatherSubscriptions);
});
