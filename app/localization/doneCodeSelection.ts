import { StorageKeys } from '../core/config/StorageKeys';
import { ports } from '../core/ports';
import { readStoredJson } from '../core/settings/readStoredJson';
import type { AppThunk } from '../core/store/types';
import { deviceLocale } from '../platform/device/deviceLocale';
import { keyValueStorage } from '../platform/storage/keyValueStorage';
import { defaultLanguage, doneLanguageCode } from './languageCodeReducer';
import { isArabic, languageList } from './languageList';
import { localeStrings } from './localeStrings';
import { setDeviceLocalisation, setLanguage } from './setLanguage';
import { setLanguageForTimeFunctions } from './setLanguageForTimeFunctions';
import type { LanguageEntry, LocaleCode } from './types';

/** Stores whether the language in force runs from right to left. Nothing before the phone's locale is known. */
const checkLanguageDirection = async (): Promise<'true' | 'false' | undefined> => {
  const deviceLocale = await keyValueStorage.get(StorageKeys.DEVICE_LOCALE);
  if (!deviceLocale) return undefined;
  const selected = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  const direction = isArabic(selected?.localeCode ?? deviceLocale) ? 'true' : 'false';
  await keyValueStorage.set(StorageKeys.DISPLAY_RTL, direction);
  return direction;
};

const restart = async (): Promise<void> => {
  await ports.saveSessionInfo();
  await deviceLocale.restartApplication();
};

/** Turns the layout round where the language needs it. That takes a restart, which keeps the person signed in. */
const settleLayoutDirection = async (locale: LocaleCode, mayTurnBack: boolean): Promise<void> => {
  if (isArabic(locale) === deviceLocale.isRTL) return;
  if (isArabic(locale)) {
    deviceLocale.forceRTL(true);
    await restart();
  } else if (mayTurnBack) {
    deviceLocale.allowRTL(false);
    deviceLocale.forceRTL(false);
    await restart();
  }
};

const storedLanguage = async (): Promise<LanguageEntry> =>
  (await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE)) ?? defaultLanguage;

/** What an earlier or a later version has stored can name a language that this one doesn't have. */
const isKnown = ({ localeCode }: LanguageEntry): boolean =>
  languageList.some((entry) => entry.localeCode === localeCode);

const chooseLanguage = async (language?: LanguageEntry): Promise<LanguageEntry> => {
  const chosen = language ?? (await storedLanguage());
  return isKnown(chosen) ? chosen : setLanguage();
};

/**
 * Puts a language in force: the given one, else the stored one; `isInitial` takes the phone's own.
 * A change between right to left and left to right restarts the application.
 */
export const doneCodeSelection =
  (language?: LanguageEntry, isInitial = false): AppThunk<Promise<true>> =>
  async (dispatch) => {
    const entry = isInitial ? await setLanguage() : await chooseLanguage(language);
    await keyValueStorage.set(StorageKeys.SELECTED_LANGUAGE, JSON.stringify(entry));
    await setLanguageForTimeFunctions(entry.timeLocaleCode);
    await localeStrings.setLocale(entry.localeCode);
    deviceLocale.announceLanguage(entry.localeCode);
    dispatch(doneLanguageCode(entry));
    const direction = await checkLanguageDirection();
    await setDeviceLocalisation();
    await settleLayoutDirection(entry.localeCode, !isInitial && direction === 'false');
    return true;
  };
