import { StorageKeys } from '../../core/config/StorageKeys';
import { inTurn } from '../../core/network/inTurn';
import { dataOf } from '../../core/network/judgeReply';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { readEmergencyNumbers } from '../api/readEmergencyNumbers';
import { SOSServiceApi } from '../api/SOSServiceApi';
import type { EmergencyNumberEntry } from '../types';

/** The list on the phone; an empty one when there is none that can be read. */
export const readStoredList = async (): Promise<readonly EmergencyNumberEntry[]> =>
  readEmergencyNumbers(await readStoredJson(StorageKeys.EMERGENCY_NUMBER_LIST)) ?? [];

const hasList = async (): Promise<boolean> => (await readStoredList()).length > 0;

/** Gets the service's list, unless the phone has it: as long as nobody tells a newer version, that one will do. */
export const fetchEmergencyNumberList = inTurn(async (): Promise<void> => {
  const version = dataOf(await SOSServiceApi.getLatestEmergencyNumberVersionApi());
  const known = await keyValueStorage.get(StorageKeys.EMERGENCY_LIST_VERSION);
  const isNewer = version !== undefined && JSON.stringify(version) !== known;
  if (!isNewer && (await hasList())) return;
  const list = dataOf(await SOSServiceApi.getEmergencyNumbersApi()) ?? [];
  if (list.length === 0) return;
  await keyValueStorage.set(StorageKeys.EMERGENCY_NUMBER_LIST, JSON.stringify(list));
  if (version !== undefined)
    await keyValueStorage.set(StorageKeys.EMERGENCY_LIST_VERSION, JSON.stringify(version));
});

/** The version goes first, so that the next refresh asks for the service's list again. */
const storeBuiltInList = async (): Promise<void> => {
  const { builtInEmergencyNumbers } = await import('../numbers/builtInEmergencyNumbers.data');
  await keyValueStorage.remove(StorageKeys.EMERGENCY_LIST_VERSION);
  await keyValueStorage.set(StorageKeys.EMERGENCY_NUMBER_LIST, JSON.stringify(builtInEmergencyNumbers));
};

/**
 * Refreshes the emergency numbers on the phone after a sign-in. Never rejects: without the service a former
 * list stays, and a phone without one gets the built-in table.
 */
export const updateEmergencyList = async (): Promise<void> => {
  try {
    await fetchEmergencyNumberList();
    if (!(await hasList())) await storeBuiltInList();
  } catch {
    log('SOS', 'emergency numbers not refreshed');
  }
};
