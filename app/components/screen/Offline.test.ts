import { openNavigator } from '../../../test/navigator';
import { phone } from '../../../test/phone';
import { dispatchRootReset } from '../../core/navigation/dispatchNavigation';
import { connectionManager } from '../../core/network/connectionManager';
import { leaveOfflineScreen } from './Offline';

const answered = ['notificationsAllowed', 'locationsAllowed'];

test.each([
  ['goes back once both questions are answered', false, answered, 'back'],
  ['asks about notifications first', false, ['locationsAllowed'], 'OnboardingNotifications'],
  ['asks about the location', false, ['notificationsAllowed'], 'OnboardingLocation'],
  ['asks a signed-in person nothing', true, [], 'back'],
])('with the network back it %s', async (_name, isLoggedIn, keys, screen) => {
  const screens = openNavigator();
  keys.forEach((key) => phone.storage.set(key, 'false'));
  await leaveOfflineScreen(isLoggedIn);
  expect(screens).toMatchObject([{ screen }]);
});

test('the start that the missing network swallowed is made up for', async () => {
  const screens = openNavigator();
  const start = { type: 'NAVIGATE', payload: { name: 'BottomTabNavigator' } };
  connectionManager.isNetworkConnected = false;
  dispatchRootReset(start);
  connectionManager.isNetworkConnected = true;
  screens.splice(0);
  await leaveOfflineScreen(true);
  await leaveOfflineScreen(true);
  expect(screens).toMatchObject([{ screen: 'BottomTabNavigator' }, { screen: 'back' }]);
});
