import type { StoreVersion } from '../device/applicationInfo.types';
import type { PushPermission } from '../messages/pushMessaging.types';
import { createSignal } from './createSignal';
import type { City } from './places';
import { stored } from './stored';

/** What a person would set on the phone itself, or the world around it. Kept over a restart. */
export interface PhoneSettings {
  battery: number;
  locationServicesOn: boolean;
  /** Where the phone is; absent: where the browser is. */
  city?: City;
  notificationPermission: PushPermission;
  /** What the person says when an application wants to write into the calendar. */
  calendarPermission: 'AUTHORIZED' | 'DENIED';
  /**
   * A number that is dialled puts the dialer in front, until `setAppState('active')`. Whoever only tries the application
   * has no dialer to come back from.
   */
  hasDialer: boolean;
  /** What the store offers; null: the look-up fails; absent: the running version. */
  storeVersion?: StoreVersion | null;
}

const initial: PhoneSettings = {
  battery: 1,
  locationServicesOn: true,
  notificationPermission: 'AUTHORIZED',
  calendarPermission: 'AUTHORIZED',
  hasDialer: false,
};
const kept = stored<Partial<PhoneSettings>>('settings', {});

export const readSettings = (): PhoneSettings => ({ ...initial, ...kept.read() });
const changed = createSignal();

export const changeSettings = (changes: Partial<PhoneSettings>): void => {
  kept.write({ ...kept.read(), ...changes });
  changed.tell();
};

/** The page around the phone changes them, too, in the storage that they share. Returns the remover. */
export const listenToSettings = (listener: () => void): (() => void) => {
  const stop = changed.listen(listener);
  window.addEventListener('storage', listener);
  return () => {
    stop();
    window.removeEventListener('storage', listener);
  };
};
