import { StorageKeys } from '../../core/config/StorageKeys';
import { dataOf } from '../../core/network/judgeReply';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { within } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { fetchEmergencyNumberList, readStoredList } from '../shared/updateEmergencyList';
import type { EmergencyNumberEntry, SOSPlace } from '../types';
import { builtInEmergencyNumbers } from './builtInEmergencyNumbers.data';

const isSame = (first?: string, second?: string): boolean =>
  !!first && !!second && first.toUpperCase() === second.toUpperCase();

/** The list on the phone; the service's, when it lacks one; and the built-in table when there is neither. */
const findList = async (): Promise<readonly EmergencyNumberEntry[]> => {
  const stored = await readStoredList();
  if (stored.length > 0) return stored;
  await within(fetchEmergencyNumberList());
  const fetched = await readStoredList();
  return fetched.length > 0 ? fetched : builtInEmergencyNumbers;
};

/** Mobile phones take it for an emergency call everywhere. */
const everywhere = { emergencyNumbers: [{ name: 'emergency', number: '112' }] };

/** The rows of a country. Names count only beside a code: some are spelled differently. The phone knows more countries. */
export const getEmergencyNumbersForPlace = async ({
  countryCode,
  country,
}: SOSPlace): Promise<EmergencyNumberEntry[]> => {
  if (!countryCode) return [{ ...everywhere, code: '' }];
  const findIn = (list: readonly EmergencyNumberEntry[]) =>
    list.filter(
      ({ code, name, emergencyNumbers }) =>
        emergencyNumbers.length > 0 && (isSame(code, countryCode) || isSame(name, country)),
    );
  const lists = [await findList(), builtInEmergencyNumbers, [{ ...everywhere, code: countryCode }]];
  return lists.map(findIn).find((found) => found.length > 0) ?? [];
};

export const getStoredCustomEmergencyNumber = async (): Promise<string | undefined> =>
  (await readStoredJson<{ result?: string | null }>(StorageKeys.CUSTOM_EMERGENCY_NUMBER))?.result ||
  undefined;

/** The organisation's own number, as last known when the service doesn't say. */
export const getCustomEmergencyNumber = async (): Promise<string | null | undefined> => {
  const reply = await within(SOSServiceApi.getCustomEmergencyNumberApi());
  const own = reply && dataOf(reply);
  if (!own) return getStoredCustomEmergencyNumber();
  const text = JSON.stringify({ result: own.number });
  void attempt('SOS', () => keyValueStorage.set(StorageKeys.CUSTOM_EMERGENCY_NUMBER, text));
  return own.number;
};
