import type { Notification, NotificationContentInput, NotificationResponse } from 'expo-notifications';
import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getLastNotificationResponse,
  getNotificationChannelAsync,
  getPermissionsAsync,
  getPresentedNotificationsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';

import type { LocalNotification, LocalNotifications, NotificationUserInfo } from './localNotifications.types';

const toContent = (notification: LocalNotification): NotificationContentInput => ({
  title: notification.title,
  body: notification.message,
  data: notification.userInfo,
  autoDismiss: !notification.staysWhenTapped,
});

/**
 * Push messages are data only: the application posts every notification itself. Another application that starts this one can
 * pass itself off as the tap on a push notification.
 */
const isOwn = ({ request: { trigger } }: Notification): boolean =>
  trigger === null || !('type' in trigger) || trigger.type !== 'push';

/**
 * With the application in front the system asks us what to show. What plays no sound there makes no banner and doesn't vibrate
 * either, whatever its channel says; so the sound is left to the channel.
 */
const showInFront = (): void =>
  setNotificationHandler({
    handleNotification: (notification) =>
      Promise.resolve({
        shouldShowBanner: isOwn(notification),
        shouldShowList: isOwn(notification),
        shouldPlaySound: isOwn(notification),
        shouldSetBadge: false,
      }),
  });

const toInfo = (data: unknown): NotificationUserInfo => (data ?? {}) as NotificationUserInfo;

/** The tap that starts the application may be told twice: as the last one, and as an event right after it. */
const sameTapMs = 3000;

const onTap: LocalNotifications['onTap'] = (listener) => {
  showInFront();
  let last = { key: '', time: 0 };
  const tell = ({ notification }: NotificationResponse): void => {
    const [key, time] = [`${notification.request.identifier} ${notification.date}`, Date.now()];
    if ((key === last.key && time - last.time < sameTapMs) || !isOwn(notification)) return;
    last = { key, time };
    clearLastNotificationResponse();
    listener({ userInteraction: true, data: toInfo(notification.request.content.data) });
  };
  const subscription = addNotificationResponseReceivedListener(tell);
  const starter = getLastNotificationResponse();
  if (starter) tell(starter);
  return () => subscription.remove();
};

export const localNotifications: LocalNotifications = {
  createChannel: async ({ id, name, importance, vibrate, playSound }) => {
    // The library counts two words more than the system below "low".
    const settings = { name, importance: importance + 2, enableVibrate: vibrate };
    await setNotificationChannelAsync(id, playSound ? settings : { ...settings, sound: null });
  },
  mayShow: async (channelId) => {
    const { granted } = await getPermissionsAsync();
    return granted && (await getNotificationChannelAsync(channelId))?.importance !== AndroidImportance.NONE;
  },
  onTap,
  post: async ({ id, ...notification }) => {
    const trigger = { channelId: notification.channelId };
    await scheduleNotificationAsync({ identifier: id, content: toContent(notification), trigger });
  },
  schedule: async ({ id, date, ...notification }) => {
    const trigger = {
      type: SchedulableTriggerInputTypes.DATE,
      date,
      channelId: notification.channelId,
    } as const;
    await scheduleNotificationAsync({ identifier: id, content: toContent(notification), trigger });
  },
  cancel: (id) => cancelScheduledNotificationAsync(id),
  delivered: async () =>
    (await getPresentedNotificationsAsync()).map(({ request }) => ({
      handle: request.identifier,
      userInfo: toInfo(request.content.data),
    })),
  removeDelivered: async (handles) => {
    await Promise.all(handles.map((handle) => dismissNotificationAsync(handle)));
  },
  setBadge: async (count) => {
    await setBadgeCountAsync(count);
  },
};
