import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { StorageKeys } from '../config/StorageKeys';
import { readStoredJson } from '../settings/readStoredJson';

/** The risk-intelligence users who report their location from this phone; an id may stand twice. */
const readReportingUsers = async (): Promise<string[]> =>
  (await readStoredJson<string[]>(StorageKeys.RI.USERS_WITH_LOCATION_REPORTING_ON)) ?? [];

/** Whether the signed-in person reports the location from this phone. */
export const getLocationTrackingForUser = async (): Promise<'true' | false> => {
  const userId = await keyValueStorage.get(StorageKeys.RI.ID);
  return userId && (await readReportingUsers()).includes(userId) ? 'true' : false;
};

const key = StorageKeys.RI.USERS_WITH_LOCATION_REPORTING_ON;

/** Records or forgets that the signed-in person reports the location from this phone. */
export const syncUserIdsForLocationTracking = async (on: 'true' | boolean): Promise<void> => {
  const userId = await keyValueStorage.get(StorageKeys.RI.ID);
  const users = await readReportingUsers();
  const isOn = on === 'true' || on === true;
  const next = isOn && userId ? [...users, userId] : users.filter((id) => id !== userId);
  await (next.length > 0 ? keyValueStorage.set(key, JSON.stringify(next)) : keyValueStorage.remove(key));
};
