import type {
  LocalNotification,
  NotificationUserInfo,
  TappedNotification,
} from '../messages/localNotifications.types';
import { chooseState } from './appStateSwitch';
import { createSignal } from './createSignal';
import { readSettings } from './phoneSettings';
import { stored } from './stored';

export interface TrayNotification {
  handle: string;
  title?: string;
  message: string;
  userInfo: NotificationUserInfo;
  staysWhenTapped?: boolean;
}

const kept = stored<TrayNotification[]>('tray', []);
const starter = stored<NotificationUserInfo | null>('starter', null);

export const notificationPosted = createSignal<TrayNotification>();
export const trayChanged = createSignal();
const tapped = createSignal<TappedNotification>();

/** The newest first. */
export const readTray = (): TrayNotification[] => kept.read();

const writeTray = (notifications: TrayNotification[]): void => {
  kept.write(notifications);
  trayChanged.tell();
};

export const postToTray = ({ id, channelId: _, ...content }: LocalNotification, isQuiet = false): void => {
  if (readSettings().notificationPermission === 'DENIED') return;
  const notification: TrayNotification = { handle: id ?? crypto.randomUUID(), ...content };
  writeTray([notification, ...readTray().filter(({ handle }) => handle !== id)]);
  if (!isQuiet) notificationPosted.tell(notification);
};

export const removeFromTray = (handles: string[]): void =>
  writeTray(readTray().filter(({ handle }) => !handles.includes(handle)));

const tellTap = (data: NotificationUserInfo): void => tapped.tell({ userInteraction: true, data });

const take = (handle: string): NotificationUserInfo => {
  const notification = readTray().find((one) => one.handle === handle);
  if (!notification) throw new Error('No such notification in the tray');
  if (!notification.staysWhenTapped) removeFromTray([handle]);
  return notification.userInfo;
};

/** A tap brings the application to the front, or starts it: then the tap waits for a listener. */
export const tapInTray = (handle: string): void => {
  const userInfo = take(handle);
  chooseState('active');
  if (tapped.count() > 0) tellTap(userInfo);
  else starter.write(userInfo);
};

/** As if the application were closed: it starts anew and finds the tap. */
export const startByTap = (handle: string): void => {
  starter.write(take(handle));
  window.location.reload();
};

export const listenToTaps = (listener: (notification: TappedNotification) => void): (() => void) => {
  const remove = tapped.listen(listener);
  const userInfo = starter.read();
  starter.write(null);
  if (userInfo) queueMicrotask(() => tellTap(userInfo));
  return remove;
};
