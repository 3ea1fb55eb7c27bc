/*
 * Plays the phone's notification service. Pushes and notifications scheduled by the script both
 * reach the inner `receive`: with the application in front they wait in `undecided` until the
 * script answers through `handleNotificationAsync`, otherwise they go to `post` directly. `post`
 * puts them into the device's tray if the permission is there. The data of a push also goes to the
 * task that the script has registered, whatever becomes of the notification.
 */
import { randomUUID } from 'node:crypto';

import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import { answerOf } from './permissions';
import { runTask } from './tasks';

export interface PushMessage {
  data: Record<string, string>;
}

interface Content {
  title?: string;
  body?: string;
  data?: object;
  autoDismiss?: boolean;
}

type Trigger = { type?: string; channelId?: string; timestamp?: number } | null;

interface Behaviour {
  shouldShowBanner: boolean;
  shouldShowList: boolean;
  shouldPlaySound: boolean;
}

/** "High" in the library's count: anything below lies in the tray only. */
const dropsDown = 6;

/**
 * A missing title or body becomes null, and data becomes JSON text. A trigger of null stays null;
 * one without a type gets null for it, so { channelId: 'a' } turns into { type: null, channelId:
 * 'a' }.
 */
const toNotification = (identifier: string, content: Content, trigger: Trigger) => ({
  date: Date.now(),
  request: {
    identifier,
    trigger: trigger && { type: null, ...trigger },
    content: {
      title: content.title ?? null,
      subtitle: null,
      body: content.body ?? null,
      dataString: JSON.stringify(content.data ?? {}),
      sound: 'default',
      autoDismiss: content.autoDismiss ?? true,
      sticky: false,
    },
  },
});

type Notification = ReturnType<typeof toNotification>;

/** Notifications: with the application in front its script decides what becomes of one. */
export const openNotificationService = (host: Host) => {
  const { device, emitExpo } = host;
  // Keyed by the notification's identifier, which the script sends back with its decision. The
  // content is kept beside the notification because `post` needs its original fields.
  const undecided = new Map<string, { notification: Notification; content: Content }>();

  /** "No sound" from the script's handler means: neither a sound nor a vibration, and so no banner either. */
  const post = (notification: Notification, content: Content, behaviour?: Behaviour): void => {
    // Without the permission a notification vanishes silently; the script gets no error.
    if (!device.allowed.has('notifications')) return;
    const { identifier: id, trigger } = notification.request;
    const channel = device.channels.get(trigger?.channelId ?? '');
    // An entry with the same id is replaced. A channel of importance 6 is felt if the script
    // allows sound, or wasn't asked because the application is behind. Importance 5 isn't felt,
    // nor is a channel that was never set, which counts as 0.
    device.tray.set(id, {
      id,
      text: content.body ?? '',
      isFelt: (channel?.importance ?? 0) >= dropsDown && (behaviour?.shouldPlaySound ?? true),
      staysWhenTapped: content.autoDismiss === false,
      notification,
    });
  };

  const receive = (notification: Notification, content: Content): void => {
    // Anything but 'active' counts as behind: the script isn't asked, and a message without title
    // and body leaves no trace in the tray.
    if (device.state !== 'active') {
      if (content.title || content.body) post(notification, content);
      return;
    }
    const id = notification.request.identifier;
    // Stored before the event goes out, so that the script's answer finds it however soon it
    // comes.
    undecided.set(id, { notification, content });
    emitExpo('ExpoNotificationsHandlerModule', 'onHandleNotification', { id, notification });
    emitExpo('ExpoNotificationsEmitter', 'onDidReceiveNotification', notification);
  };

  const permission = () =>
    answerOf(device, 'notifications', { importance: device.allowed.has('notifications') ? 3 : 0 });

  const modules: Modules = {
    expo: {
      ExpoNotificationPermissionsModule: {
        getPermissionsAsync: () => Promise.resolve(permission()),
        requestPermissionsAsync: () => device.ask('notifications').then(permission),
      },
      ExpoPushTokenManager: { getDevicePushTokenAsync: () => Promise.resolve(device.pushToken) },
      ExpoNotificationChannelManager: {
        setNotificationChannelAsync: (id: string, channel: { importance: number }) => {
          device.channels.set(id, channel);
          return Promise.resolve(channel);
        },
        getNotificationChannelAsync: (id: string) => Promise.resolve(device.channels.get(id) ?? null),
      },
      ExpoNotificationsHandlerModule: {
        handleNotificationAsync: (id: string, behaviour: Behaviour) => {
          // Taken out at the first answer, so a second one for the same id posts nothing. Either
          // the banner or the list is enough for the tray; if the script wants neither, the
          // notification is dropped.
          const known = undecided.get(id);
          undecided.delete(id);
          if (known && (behaviour.shouldShowBanner || behaviour.shouldShowList))
            post(known.notification, known.content, behaviour);
          return Promise.resolve();
        },
      },
      ExpoNotificationScheduler: {
        scheduleNotificationAsync: (id: string, content: Content, trigger: Trigger) => {
          // `setImmediate` lets the script have its answer before the notification arrives.
          if (!trigger?.timestamp) setImmediate(receive, toNotification(id, content, trigger), content);
          return Promise.resolve(id);
        },
        cancelScheduledNotificationAsync: () => Promise.resolve(),
      },
      ExpoNotificationPresenter: {
        getPresentedNotificationsAsync: () =>
          Promise.resolve([...device.tray.values()].map(({ notification }) => notification)),
        // Resolves with undefined whether or not the id was in the tray.
        dismissNotificationAsync: (id: string) => Promise.resolve(void device.tray.delete(id)),
      },
      ExpoNotificationsEmitter: {
        getLastNotificationResponse: () => device.lastTap ?? null,
        clearLastNotificationResponse: () => void (device.lastTap = undefined),
      },
      ExpoBackgroundNotificationTasksModule: {
        registerTaskAsync: (name: string) => {
          device.pushTask = name;
          return Promise.resolve(null);
        },
      },
      ExpoBadgeModule: { setBadgeCountAsync: () => Promise.resolve(true) },
    },
  };

  return {
    modules,
    /** Ours hold data alone. The library still takes each for a notification, and asks what becomes of it. */
    receive: ({ data }: PushMessage): void => {
      // One id serves both ways, as the notification's identifier and as the task's `messageId`.
      // The content is empty, so with the application behind nothing reaches the tray and the task
      // alone gets the data.
      const id = randomUUID();
      receive(toNotification(id, {}, { type: 'push' }), {});
      if (device.pushTask) runTask(host, device.pushTask, { data, messageId: id, notification: null });
    },
  };
};
