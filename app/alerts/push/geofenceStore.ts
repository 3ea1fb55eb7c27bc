import { StorageKeys } from '../../core/config/StorageKeys';
import { createStoredList } from '../../core/settings/createStoredList';
import { attempt } from '../../core/utils/attempt';
import type { AlertId, PushPayload } from '../types';

/** An alert that waits for the person to come into one of its areas. */
export interface GeofenceEntry {
  key: AlertId | undefined;
  value: PushPayload;
  /** Was shown; only the inbox of the service still hides it. */
  isShown?: boolean;
}

const list = createStoredList<GeofenceEntry>(StorageKeys.GEOFENCES);

/** Never fails: an alert that a full phone can't keep is still shown. */
const change = async (update: (entries: GeofenceEntry[]) => GeofenceEntry[]): Promise<void> => {
  await attempt('GEOFENCE', () => list.change(update));
};

export const geofenceStore = {
  get: list.read,
  add: (payload: PushPayload): Promise<void> =>
    change((entries) => [...entries, { key: payload.notificationId, value: payload }]),
  markShown: (key: AlertId): Promise<void> =>
    change((entries) => entries.map((entry) => (entry.key === key ? { ...entry, isShown: true } : entry))),
  delete: (key: AlertId | undefined): Promise<void> =>
    change((entries) => entries.filter((entry) => entry.key !== key)),
  drop: (isGone: (entry: GeofenceEntry) => boolean): Promise<void> =>
    change((entries) => entries.filter((entry) => !isGone(entry))),
  reset: (): Promise<void> => change(() => []),
};
