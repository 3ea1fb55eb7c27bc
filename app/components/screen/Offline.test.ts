import { connectionManager } from '../../core/managers/connectionManager';
import { dispatchRootReset, navigationRef } from '../../core/navigation/dispatchNavigation';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { leaveOfflineScreen } from './Offline';

const answered = ['notificationsAllowed', 'locationsAllowed'];

const cases: [string, boolean, string[], unknown][] = [
  ['goes back once both questions are answered', false, answered, { type: 'GO_BACK' }],
  [
    'asks about notifications first',
    false,
    ['locationsAllowed'],
    { payload: { name: 'LoginNavigator', params: { screen: 'OnboardingNotifications' } } },
  ],
  [
    'asks about the location',
    false,
    ['notificationsAllowed'],
    { payload: { name: 'LoginNavigator', params: { screen: 'OnboardingLocation' } } },
  ],
  ['asks a signed-in person nothing', true, [], { type: 'GO_BACK' }],
];

let sent: jest.SpyInstance;

beforeEach(() => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  sent = jest.spyOn(navigationRef, 'dispatch').mockReturnValue(undefined);
});
afterEach(async () => {
  jest.restoreAllMocks();
  await Promise.all(answered.map((key) => keyValueStorage.remove(key)));
});

test.each(cases)('with the network back it %s', async (_name, isLoggedIn, keys, move) => {
  await Promise.all(keys.map((key) => keyValueStorage.set(key, 'false')));
  await leaveOfflineScreen(isLoggedIn);
  expect(sent).toHaveBeenCalledTimes(1);
  expect(sent.mock.calls[0][0]).toMatchObject(move as object);
});

test('the start that the missing network swallowed is made up for', async () => {
  const start = { type: 'NAVIGATE', payload: { name: 'BottomTabNavigator' } };
  connectionManager.isNetworkConnected = false;
  dispatchRootReset(start);
  connectionManager.isNetworkConnected = true;
  sent.mockClear();
  await leaveOfflineScreen(true);
  await leaveOfflineScreen(true);
  expect(sent.mock.calls).toEqual([[start], [expect.objectContaining({ type: 'GO_BACK' })]]);
});
