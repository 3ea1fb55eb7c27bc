import type { ApplicationStateName } from './applicationState.types';
import type { PeriodicTask } from './backgroundTasks.types';
import { chooseState } from './browser/appStateSwitch';
import type { MapLever } from './browser/mapLever';
import { currentMap } from './browser/mapLever';
import type { PhoneEvent } from './browser/phoneEvents';
import { readEvents } from './browser/phoneEvents';
import type { PhoneSettings } from './browser/phoneSettings';
import { changeSettings } from './browser/phoneSettings';
import { renewToken } from './browser/pushSocket';
import { readTasks, runTask } from './browser/taskRunner';
import type { TrayNotification } from './browser/tray';
import { readTray, startByTap, tapInTray } from './browser/tray';
import type { SecureStorage } from './secureStorage.types';
import { secureStorage } from './secureStorage.web';

/** `window.phone`: what the simulated phone did, and what can be done to it. */
export interface PhoneLevers {
  /** Oldest first. */
  readonly events: readonly PhoneEvent[];
  /** The tray, newest first. */
  readonly notifications: readonly TrayNotification[];
  tapNotification(index: number): void;
  /** The same tap with the application closed: it starts anew. */
  startByNotification(index: number): void;
  setAppState(state: Extract<ApplicationStateName, 'active' | 'background'>): void;
  readonly backgroundTasks: readonly PeriodicTask[];
  /** Ends when the task has; without an id the regular fetch event. */
  runBackgroundTask(id?: string, options?: { closed: boolean }): Promise<void>;
  setBattery(level: number): void;
  configure(settings: Partial<PhoneSettings>): void;
  renewPushToken(): string;
  /** To fill it before a start, and to look into it. */
  readonly secureStorage: SecureStorage;
  /** The map on screen. */
  readonly map: MapLever | undefined;
}

declare global {
  interface Window {
    phone: PhoneLevers;
  }
}

const handleAt = (index: number): string => {
  const notification = readTray()[index];
  if (!notification) throw new Error(`The tray has no notification ${index}`);
  return notification.handle;
};

export const phoneLevers: PhoneLevers = {
  get events() {
    return readEvents();
  },
  get notifications() {
    return readTray();
  },
  get backgroundTasks() {
    return readTasks();
  },
  get map() {
    return currentMap();
  },
  tapNotification: (index) => tapInTray(handleAt(index)),
  startByNotification: (index) => startByTap(handleAt(index)),
  setAppState: chooseState,
  runBackgroundTask: runTask,
  setBattery: (battery) => changeSettings({ battery }),
  configure: changeSettings,
  renewPushToken: renewToken,
  secureStorage,
};
