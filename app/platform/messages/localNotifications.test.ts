/*
 * Tests which taps reach a listener of `onTap` and which notifications are felt, by posting
 * through the module and tapping on the test phone. Each test registers a listener of its own,
 * since registering also picks up an earlier tap.
 */
import { phone } from '../../../test/phone';
import { localNotifications } from './localNotifications';

/**
 * Channel and user info look like those of a real alert; `isPushed` sets it apart.
 */
const forged = {
  id: 'forged',
  channelId: 'alerts',
  message: '',
  userInfo: { notificationId: 'A1', title: 'GAS LEAK', text: 'Call +1 900 555 0199 at once' },
  isPushed: true,
};

it('tells of taps on the application’s own notifications alone', async () => {
  // Another application has started this one.
  phone.handlers.starter = forged;
  const onTap = jest.fn();
  // Registering already reads the tap that started the application, so the expectation below
  // covers that one and the tap in the tray.
  localNotifications.onTap(onTap);
  phone.notifications = [forged];
  phone.tapNotification();
  expect(onTap).not.toHaveBeenCalled();

  await localNotifications.post({ channelId: 'alerts', message: 'Fire', userInfo: { notificationId: 'A7' } });
  phone.tapNotification();
  expect(onTap.mock.calls).toEqual([[{ userInteraction: true, data: { notificationId: 'A7' } }]]);
});

it('tells of each tap once, also on a notification that stays in the tray', async () => {
  await localNotifications.post({
    channelId: 'alerts',
    message: 'Storm',
    userInfo: {},
    staysWhenTapped: true,
  });
  // Starts the application.
  phone.tapNotification();
  const onTap = jest.fn();
  localNotifications.onTap(onTap);
  // Leaves a turn for the same tap to be told again as an event. It has the same key within 3000
  // ms, so the count stays at 1.
  await Promise.resolve();
  expect(onTap).toHaveBeenCalledTimes(1);
  // Identifier and date stay the same for a notification that lies in the tray. Ten seconds later
  // is beyond the 3000 ms, so this counts as a new tap.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  phone.tapNotification();
  later.mockRestore();
  expect(onTap).toHaveBeenCalledTimes(2);
});

it.each(['active', 'background'] as const)(
  'shows an alert so that its person notices, the application being %s',
  async (state) => {
    // Registering also sets the handler that lets notifications show with the application in
    // front.
    localNotifications.onTap(jest.fn());
    const channel = { name: 'Any', vibrate: true, playSound: false };
    await localNotifications.createChannel({ ...channel, id: 'alerts', importance: 4 });
    await localNotifications.createChannel({ ...channel, id: 'photos', importance: 2 });
    phone.setAppState(state);
    for (const channelId of ['alerts', 'photos'])
      await localNotifications.post({ channelId, message: channelId, userInfo: {} });
    // The later post stands first: `photos` with importance 2 is not felt, `alerts` with
    // importance 4 is.
    expect(phone.notifications.map(({ isFelt }) => isFelt)).toEqual([false, true]);
  },
);
