import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { SOSServiceApi } from '../api/SOSServiceApi';

const resultOf = <Result>(reply: ApiResult<{ result: Result }> | undefined): Result | undefined =>
  reply?.status === HttpStatusCode.SUCCESS ? reply.data?.result : undefined;

const isUsable = (list: unknown): boolean => Array.isArray(list) && list.length > 0;

const hasList = async (): Promise<boolean> =>
  isUsable(await readStoredJson(StorageKeys.EMERGENCY_NUMBER_LIST));

/** Returns whether the phone now has the service's latest list. */
export const fetchEmergencyNumberList = async (): Promise<boolean> => {
  const version = JSON.stringify(resultOf(await SOSServiceApi.getLatestEmergencyNumberVersionApi()));
  if (!version) return false;
  const isLatest = version === (await keyValueStorage.get(StorageKeys.EMERGENCY_LIST_VERSION));
  if (isLatest && (await hasList())) return true;
  const list = resultOf(await SOSServiceApi.getEmergencyNumbersApi());
  if (!isUsable(list)) return false;
  await keyValueStorage.set(StorageKeys.EMERGENCY_NUMBER_LIST, JSON.stringify(list));
  await keyValueStorage.set(StorageKeys.EMERGENCY_LIST_VERSION, version);
  return true;
};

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
    if (!(await fetchEmergencyNumberList()) && !(await hasList())) await storeBuiltInList();
  } catch {
    log('SOS', 'emergency numbers not refreshed');
  }
};
