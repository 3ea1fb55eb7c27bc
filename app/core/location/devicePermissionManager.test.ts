import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { devicePermissionManager } from './devicePermissionManager';
import { onPressGoToSettings } from './onPressGoToSettings';

const off = { isLocationOn: false };
let now = Date.now();

it.each([
  ['somebody signed out', 'denied', 'denied', {}, false, [], ['application']],
  ['a person who refuses', 'denied', 'denied', {}, false, ['location'], ['application']],
  ['a person who has refused for good', 'blocked', 'denied', {}, false, [], ['application']],
  ['a person who allows it', 'denied', 'granted', {}, true, ['location'], []],
  ['an approximate location alone', 'coarse', 'denied', {}, true, [], ['application']],
  ['location services that are off', 'granted', 'denied', off, false, ['switchLocationOn'], ['location']],
  ['both', 'denied', 'denied', off, false, ['location'], ['location', 'application']],
  ['a position that cannot be read', 'granted', 'denied', { position: undefined }, true, [], []],
] as const)('%s', async (name, location, reply, given, isAllowed, questions, pages) => {
  // No position of the last case is fresh any more.
  jest.spyOn(Date, 'now').mockReturnValue((now += 10_000));
  const app = await startApp({ person: name === 'somebody signed out' ? null : 'ann' });
  Object.assign(phone, given, { reply, permissions: { ...phone.permissions, location } });
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(isAllowed);
  expect(app.getState().geoLocationReducer.locationPermission).toBe(isAllowed ? 'ALLOW' : false);
  expect(phone.questions).toEqual(questions);
  await onPressGoToSettings();
  expect(phone.events.map(({ detail }) => detail)).toEqual(pages);
});

it('knows that Android has asked for notifications as soon as it has', async () => {
  await startApp({ person: null });
  const answers = async (notifications: 'denied' | 'granted') => {
    phone.permissions.notifications = notifications;
    await devicePermissionManager.getNotificationPermissions();
    return ['notificationsAllowed', 'NOTIFICATION_ONBOARDING_DONE'].map((key) => phone.storage.get(key));
  };
  expect(await answers('denied')).toEqual([undefined, undefined]);
  expect(await answers('granted')).toEqual(['"true"', 'true']);
});
