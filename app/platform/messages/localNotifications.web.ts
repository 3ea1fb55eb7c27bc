/*
 * Carries the notification calls over to the browser's simulated tray and schedule. Channels have
 * to be created before the first post: `post` looks them up in `quietChannels`, and one that it
 * doesn't find there counts as not quiet.
 */
import { readSettings } from '../browser/phoneSettings';
import { addToSchedule, unschedule } from '../browser/schedule';
import { listenToTaps, postToTray, readTray, removeFromTray } from '../browser/tray';
import type { LocalNotifications } from './localNotifications.types';

const quietChannels = new Set<string>();

export const localNotifications: LocalNotifications = {
  // Importance 2 makes a channel quiet, 3 doesn't.
  createChannel: async ({ id, importance }) => void (importance < 3 && quietChannels.add(id)),
  // Looks at the permission alone, whatever the channel; 'NOT_DETERMINED' counts as yes.
  mayShow: async () => readSettings().notificationPermission !== 'DENIED',
  onTap: listenToTaps,
  post: async (notification) => postToTray(notification, quietChannels.has(notification.channelId)),
  schedule: async (notification) => addToSchedule(notification),
  cancel: async (id) => unschedule(id),
  delivered: async () => readTray().map(({ handle, userInfo }) => ({ handle, userInfo })),
  removeDelivered: async (handles) => removeFromTray(handles),
  // Android shows none on its own either.
  setBadge: () => Promise.resolve(),
};
