import { addToSchedule, unschedule } from '../browser/schedule';
import { listenToTaps, postToTray, readTray, removeFromTray } from '../browser/tray';
import type { LocalNotifications } from './localNotifications.types';

export const localNotifications: LocalNotifications = {
  createChannel: () => Promise.resolve(),
  onTap: listenToTaps,
  post: async (notification) => postToTray(notification),
  schedule: async (notification) => addToSchedule(notification),
  cancel: async (id) => unschedule(id),
  delivered: async () => readTray().map(({ handle, userInfo }) => ({ handle, userInfo })),
  removeDelivered: async (handles) => removeFromTray(handles),
  // Android shows none on its own either.
  setBadge: () => Promise.resolve(),
};
