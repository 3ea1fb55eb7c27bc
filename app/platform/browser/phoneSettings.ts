import type { StoreVersion } from '../device/applicationInfo.types';
import type { PushPermission } from '../messages/pushMessaging.types';
import { stored } from './stored';

/** What a person would set on the phone itself, or the world around it. Kept over a restart. */
export interface PhoneSettings {
  battery: number;
  locationServicesOn: boolean;
  notificationPermission: PushPermission;
  /** What the person says when an application wants to write into the calendar. */
  calendarPermission: 'AUTHORIZED' | 'DENIED';
  /** What the store offers; null: the look-up fails; absent: the running version. */
  storeVersion?: StoreVersion | null;
}

const initial: PhoneSettings = {
  battery: 1,
  locationServicesOn: true,
  notificationPermission: 'AUTHORIZED',
  calendarPermission: 'AUTHORIZED',
};
const kept = stored<Partial<PhoneSettings>>('settings', {});

export const readSettings = (): PhoneSettings => ({ ...initial, ...kept.read() });
export const changeSettings = (changes: Partial<PhoneSettings>): void =>
  kept.write({ ...kept.read(), ...changes });
