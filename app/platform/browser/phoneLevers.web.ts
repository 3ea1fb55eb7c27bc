import type { ApplicationStateName } from '../device/applicationState.types';
import type { PeriodicTask } from '../device/backgroundTasks.types';
import { secureStorage } from '../storage/secureStorage.web';
import { chooseState } from './appStateSwitch';
import type { MapLever } from './mapLever';
import { currentMap } from './mapLever';
import type { PhoneEvent } from './phoneEvents';
import { readEvents } from './phoneEvents';
import type { PhoneSettings } from './phoneSettings';
import { changeSettings } from './phoneSettings';
import { renewToken } from './pushSocket';
import { readTasks, runTask } from './taskRunner';
import type { TrayNotification } from './tray';
import { readTray, startByTap, tapInTray } from './tray';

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
  /** To fill it before a start, and to look into it. Tests may name any key. */
  readonly secureStorage: {
    get(key: string): Promise<string | null>;
    set(key: string, value: string): Promise<void>;
  };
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
