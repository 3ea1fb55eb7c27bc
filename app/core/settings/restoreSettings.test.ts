/*
 * Checks that settings come back from storage: texts are written under their keys, a fresh store
 * runs `restoreSettings`, and the resulting state is compared. `restore` doesn't clear the
 * storage, so within a test a later start finds what an earlier one or a change has left, and the
 * tests on persons and subscriptions build on that.
 */
import { keyValueStorage } from '../../platform/keyValueStorage';
import { noWeatherSubscriptions } from '../config/WeatherSubscriptions';
import { fillPorts } from '../ports';
import { featureManager } from '../store/featureManager';
import { fillTestStore } from '../store/fillTestStore';
import { changeSetting_AllowCommunityBasedEvents, changeSetting_Subscriptions } from './changeSettings';
import { isCommunityEventOn } from './isCommunityEventOn';
import { restoreSettings } from './restoreSettings';

jest.mock('../../platform/applicationInfo', () => ({
  applicationInfo: {
    os: 'android',
    bundleId: 'com.halvern.alerting',
    webUserAgent: () => Promise.resolve('agent'),
  },
}));

/**
 * Never emptied, so the comparison with a single entry holds only right after the first restore.
 */
const agents: string[] = [];

/**
 * The texts are written before the store is made, and each call makes a new store, so a value from
 * an earlier call can come back only through storage.
 */
const restore = async (stored: Record<string, string> = {}) => {
  await Promise.all(Object.entries(stored).map(([key, text]) => keyValueStorage.set(key, text)));
  const store = fillTestStore();
  await store.dispatch(restoreSettings());
  return store.getState();
};

beforeEach(() =>
  fillPorts({
    restoreSessionInfo: () => Promise.resolve(),
    setUserAgent: (agent) => void agents.push(agent),
  }),
);

it('starts with the defaults and hands on the user agent', async () => {
  const { settingsReducer, featuresReducer } = await restore();
  expect(settingsReducer).toMatchObject({
    filters: { distance: '25' },
    allowLocationBasedAlerts: true,
    allowCommunityBasedEvents: false,
    subscriptions: noWeatherSubscriptions,
    subscriptionsHelper: { totalCount: 0 },
  });
  expect(featuresReducer.isUpdateAppOn).toBe(true);
  expect(agents).toEqual(['agent']);
  // The getter answers true for a single read, the one that picks the usual distance: with none
  // stored it becomes "5" in place of "25".
  jest.spyOn(featureManager, 'IsVynApp', 'get').mockReturnValueOnce(true);
  expect((await restore()).settingsReducer.filters.distance).toBe('5');
});

it('takes what was stored; only "true" is on', async () => {
  // Neither "yes" nor "TRUE" is the text "true", so both end as off. The stored "false" for
  // updates stands, because this environment isn't the one that forces them on.
  const state = await restore({
    distanceFilter: '40',
    ALLOW_LOCATION_BASED_ALERTS: 'yes',
    IS_SELECT_ALL_ON: 'true',
    IS_SHOW_FEED_EVENTS: 'TRUE',
    IS_UPDATE_APP_ON: 'false',
    current_environment: 'ProdEU',
    MOCK_DOWNLOAD_LINK: 'a.pdf',
  });
  expect(state.settingsReducer).toMatchObject({
    filters: { distance: '40' },
    allowLocationBasedAlerts: false,
  });
  expect(state.featuresReducer).toMatchObject({
    isSelectAllOn: true,
    isFeedEvents: false,
    isUpdateAppOn: false,
    downloadFileLink: 'a.pdf',
  });
});

it('goes on behind a damaged entry', async () => {
  // Both JSON texts break off, so they count as absent. The flag is read after them and shows that
  // the run went on.
  const state = await restore({
    USER_DETAILS: '{"id"',
    SUBSCRIPTION: 'half a te',
    USE_MOCK_DATA: 'true',
  });
  expect(state.settingsReducer.subscriptions).toEqual(noWeatherSubscriptions);
  expect(state.featuresReducer.useMockData).toBe(true);
});

it('keeps the community events of each person apart', async () => {
  await keyValueStorage.set('USER_DETAILS', '{"id":"ann"}');
  const store = fillTestStore();
  await store.dispatch(changeSetting_AllowCommunityBasedEvents(true));
  expect((await restore()).settingsReducer.allowCommunityBasedEvents).toBe(true);
  expect([await isCommunityEventOn('ann'), await isCommunityEventOn('sam')]).toEqual([true, false]);
  // Only the profile changes. Ann's choice still lies under her key, and a key without an entry
  // reads as off.
  const sam = await restore({ USER_DETAILS: '{"id":"sam"}' });
  expect(sam.settingsReducer.allowCommunityBasedEvents).toBe(false);
});

it('counts the event types that are on as a whole', async () => {
  const store = fillTestStore();
  // "Excessive Heat" has both levels on and counts; "Heat" lacks one and doesn't. So Hot has 1,
  // and so has the total.
  const hot = { 'Excessive Heat': { Watch: true, Warning: true }, Heat: { Advisory: true, Warning: false } };
  await store.dispatch(changeSetting_Subscriptions({ ...noWeatherSubscriptions, Hot: hot }));
  const summary = { totalCount: 1, Hot: 1, 'HotExcessive Heat': true, HotHeat: false, Cold: 0, Flood: 0 };
  expect(store.getState().settingsReducer.subscriptionsHelper).toMatchObject(summary);
  expect((await restore()).settingsReducer).toMatchObject({
    subscriptions: { Hot: hot },
    subscriptionsHelper: summary,
  });
  // Groups that a change leaves out are off.
  const { Marine = {} } = noWeatherSubscriptions;
  await store.dispatch(changeSetting_Subscriptions({ Marine }));
  expect(store.getState().settingsReducer.subscriptions).toEqual(noWeatherSubscriptions);
});
