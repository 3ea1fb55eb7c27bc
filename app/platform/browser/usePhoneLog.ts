import { useSyncExternalStore } from 'react';

import type { PhoneEvent } from './phoneEvents';
import { eventAdded, readEvents } from './phoneEvents';
import type { TrayNotification } from './tray';
import { readTray, trayChanged } from './tray';

export interface PhoneLog {
  events: PhoneEvent[];
  notifications: TrayNotification[];
}

let snapshot: PhoneLog | undefined;

const read = (): PhoneLog => {
  snapshot ??= { events: readEvents(), notifications: readTray() };
  return snapshot;
};

const subscribe = (changed: () => void): (() => void) => {
  const forget = (): void => {
    snapshot = undefined;
    changed();
  };
  const removers = [eventAdded.listen(forget), trayChanged.listen(forget)];
  // The frame writes, the page around it hears of it by the storage that they share.
  window.addEventListener('storage', forget);
  return () => {
    removers.forEach((remove) => remove());
    window.removeEventListener('storage', forget);
  };
};

export const usePhoneLog = (): PhoneLog => useSyncExternalStore(subscribe, read);
