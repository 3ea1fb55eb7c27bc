import { StorageKeys } from '../core/config/StorageKeys';
import { readStoredJson } from '../core/settings/readStoredJson';
import type { AppThunk } from '../core/store/types';
import { keyValueStorage } from '../platform/keyValueStorage';
import { checkLanguageDirection } from './checkLanguageDirection';
import { defaultLanguage, doneLanguageCode } from './languageCodeReducer';
import { localeStrings } from './localeStrings';
import { setDeviceLocalisation } from './setDeviceLocalisation';
import { setLanguage } from './setLanguage';
import { setLanguageForTimeFunctions } from './setLanguageForTimeFunctions';
import { settleLayoutDirection } from './settleLayoutDirection';
import type { LanguageEntry } from './types';

const storedLanguage = async (): Promise<LanguageEntry> =>
  (await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE)) ?? defaultLanguage;

/**
 * Puts a language in force: the given one, else the stored one; `isInitial` takes the phone's own.
 * A change between right to left and left to right restarts the application.
 */
export const doneCodeSelection =
  (language?: LanguageEntry, isInitial = false): AppThunk<Promise<true>> =>
  async (dispatch) => {
    const entry = isInitial ? await setLanguage() : (language ?? (await storedLanguage()));
    await keyValueStorage.set(StorageKeys.SELECTED_LANGUAGE, JSON.stringify(entry));
    await setLanguageForTimeFunctions(entry.timeLocaleCode);
    await localeStrings.setLocale(entry.localeCode);
    dispatch(doneLanguageCode(entry));
    const direction = await checkLanguageDirection();
    await setDeviceLocalisation();
    await settleLayoutDirection(entry.localeCode, !isInitial && direction === 'false');
    return true;
  };
