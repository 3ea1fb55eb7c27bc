import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { within } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { fetchEmergencyNumberList } from '../shared/updateEmergencyList';
import type { EmergencyNumberEntry, SOSPlace } from '../types';
import { builtInEmergencyNumbers } from './builtInEmergencyNumbers.data';

const isSame = (first?: string, second?: string): boolean =>
  !!first && !!second && first.toUpperCase() === second.toUpperCase();

const readList = async (): Promise<EmergencyNumberEntry[]> => {
  const list = await readStoredJson<EmergencyNumberEntry[]>(StorageKeys.EMERGENCY_NUMBER_LIST);
  return Array.isArray(list) ? list : [];
};

/** The list on the phone; the service's, when it lacks one; and the built-in table when there is neither. */
const findList = async (): Promise<readonly EmergencyNumberEntry[]> => {
  const stored = await readList();
  if (stored.length > 0) return stored;
  await within(fetchEmergencyNumberList());
  const fetched = await readList();
  return fetched.length > 0 ? fetched : builtInEmergencyNumbers;
};

/** The rows of a country. Names count only beside a code: some are spelled differently. */
export const getEmergencyNumbersForPlace = async ({ countryCode, country }: SOSPlace) =>
  countryCode
    ? (await findList()).filter(({ code, name }) => isSame(code, countryCode) || isSame(name, country))
    : [];

export const getStoredCustomEmergencyNumber = async (): Promise<string | undefined> =>
  (await readStoredJson<{ result?: string | null }>(StorageKeys.CUSTOM_EMERGENCY_NUMBER))?.result ||
  undefined;

/** The organisation's own number, as last known when the service doesn't say. */
export const getCustomEmergencyNumber = async (): Promise<string | null | undefined> => {
  const reply = await within(SOSServiceApi.getCustomEmergencyNumberApi());
  if (reply?.status !== HttpStatusCode.SUCCESS || !reply.data) return getStoredCustomEmergencyNumber();
  const text = JSON.stringify(reply.data);
  void attempt('SOS', () => keyValueStorage.set(StorageKeys.CUSTOM_EMERGENCY_NUMBER, text));
  return reply.data.result;
};
