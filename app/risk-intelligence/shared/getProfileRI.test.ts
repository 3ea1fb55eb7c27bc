import { combineReducers, configureStore } from '@reduxjs/toolkit';

import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { changeLocationReporting, settingsReducer } from '../../core/settings/settingsReducer';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { getProfileRI } from './getProfileRI';
import { panicAlertsRIReducer } from './panicAlertsRIReducer';
import { profileRIReducer } from './profileRIReducer';

const mockTasks: Record<string, number> = {};

jest.mock('../../platform/backgroundTasks', () => ({
  backgroundTasks: {
    configure: () => Promise.resolve(),
    schedule: ({ taskId, delayMs }: { taskId: string; delayMs: number }) =>
      Promise.resolve(void (mockTasks[taskId] = delayMs)),
  },
}));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));

const account = { id: 'p/1', account_id: 'a1', name: 'Ann', token: 'rivo', linked_to_halvern: true };
const linked: Answers = {
  '/beacon/3/authenticated': [200, account],
  '/beacon/1/accounts/a1/configuration': [200, { panic_phone_call: '112', reporting_rate: 600 }],
  '/entities/v1/users/p%2F1/registrations': [200, { content_key: 'key' }],
  '/beacon/1/users/_myself': [200, { panicked: 1, ghosting: 1 }],
  '/beacon/1/contacts': [200, [{ phone: '123' }]],
};

let answers: Answers;
let server: Awaited<ReturnType<typeof answerRequests>>;

const load = async (given: Answers, meanwhile?: (dispatch: AppDispatch) => unknown) => {
  answers = given;
  const store = configureStore({
    reducer: combineReducers({ profileRIReducer, panicAlertsRIReducer, settingsReducer }),
  });
  currentStore.fill(store as unknown as Parameters<typeof currentStore.fill>[0]);
  const { dispatch, getState } = store;
  const loading = dispatch(getProfileRI() as never) as Promise<void>;
  await meanwhile?.(dispatch as AppDispatch);
  await loading;
  return getState();
};

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentRiskIntelligenceApiEnvironment = server.base;
});
afterAll(() => server.close());
beforeEach(async () => {
  server.requests.length = 0;
  await authorizationManager.clearAll();
  await authorizationManager.setToken('jwt', 'signed-in');
  await secureStorage.remove('RI_CONTENT_KEY');
});

it('loads a linked account and all that hangs on it', async () => {
  expect(await load(linked)).toMatchObject({
    profileRIReducer: {
      accountBelongsToRI: true,
      name: 'Ann',
      contentKey: 'key',
      isGhostingOn: true,
      configuration: { panicNumber: '112', reportingRate: 600 },
    },
    panicAlertsRIReducer: { isPanic: true, contactsList: [{ phone: '123' }], isLoading: false },
    settingsReducer: { allowGhosting: true },
  });
  expect(server.requests.map(({ authorization }) => authorization)).toEqual([
    'Bearer signed-in',
    ...Array<string>(4).fill('RivoTok1 rivo'),
  ]);
  expect(await keyValueStorage.get('GHOST_LOCATION')).toBe('true');
  expect(await secureStorage.get('RI_CONTENT_KEY')).toBe('key');
});

it('leaves ghosting on when the settings cannot be read', async () => {
  await keyValueStorage.set('GHOST_LOCATION', 'true');
  const state = await load({ ...linked, '/beacon/1/users/_myself': [500], '/beacon/1/contacts': [500] });
  expect(await keyValueStorage.get('GHOST_LOCATION')).toBe('true');
  expect(state.profileRIReducer.contentKey).toBe('key');
  expect(state.panicAlertsRIReducer.isLoading).toBe(false);
});

it.each([
  [
    'an account without a link',
    { '/beacon/3/authenticated': [200, { ...account, linked_to_halvern: false }] },
  ],
  ['no answer', {}],
] satisfies [string, Answers][])('loads nothing more for %s', async (_case, given) => {
  const { profileRIReducer: profile } = await load(given);
  expect(profile.accountBelongsToRI).toBe(false);
  expect(server.requests).toHaveLength(1);
});

it('keeps nothing for the next person when this one signs out meanwhile', async () => {
  const state = await load(linked, () => authorizationManager.clearAll());
  expect(state.profileRIReducer).toEqual(profileRIReducer());
  expect(authorizationManager.rivoToken).toBeUndefined();
});

it('reports the location as often as the account wants, also when that is told late', async () => {
  await keyValueStorage.set('FEATURE_LOCATION_REPORTING', 'true');
  await load(linked, (dispatch) => dispatch(changeLocationReporting(true)));
  expect(mockTasks).toEqual({ 'com.halvern.locationTrackingTask': 600_000 });
});
