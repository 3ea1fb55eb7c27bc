import { Constants } from '../core/config/Constants';
import { StorageKeys } from '../core/config/StorageKeys';
import { ports } from '../core/ports';
import { readStoredJson } from '../core/settings/readStoredJson';
import type { AppThunk } from '../core/store/types';
import { deviceLocale } from '../platform/device/deviceLocale';
import { keyValueStorage } from '../platform/storage/keyValueStorage';
import { defaultLanguage, doneLanguageCode, loadLanguageCodes } from './languageCodeReducer';
import { isArabic, languageList } from './languageList';
import { localeStrings } from './localeStrings';
import { setLanguageForTimeFunctions } from './setLanguageForTimeFunctions';
import type { LanguageEntry, LocaleCode } from './types';

const firstStartingWith = (start: string): LanguageEntry | undefined =>
  languageList.find((entry) => entry.localeCode.startsWith(start));

/** The row for a phone's locale: the same region, else the same language, else English (US). */
export const matchLanguage = (deviceLocale: string): LanguageEntry => {
  const [language] = deviceLocale.split('_');
  const match = language ? (firstStartingWith(deviceLocale) ?? firstStartingWith(language)) : undefined;
  return match ?? languageList.find((entry) => entry.code === defaultLanguage.code) ?? defaultLanguage;
};

// Phones name these languages by their script or with further parts. The first match counts.
const known: [part: string, locale: string][] = [
  ['hans', 'zh_CN'],
  ['hant', 'zh_TW'],
  ['ko-kore', 'ko_KR'],
  ['en_us', 'en_US'],
  ['ar_', 'ar_AE'],
];

/** "zh_Hant_HK" and "zh_TW_#Hant" become "zh_TW", "de_DE@calendar=gregorian" and "de_DE_#u-fw-mon" become "de_DE". */
export const normaliseLocale = (identifier: string | null): string => {
  const [locale] = (identifier ?? '').split('@');
  if (!locale) return Constants.DEFAULT_LOCALE_CODE;
  return known.find(([part]) => locale.toLowerCase().includes(part))?.[1] ?? locale.replace(/_*#.*/, '');
};

/** Stores the phone's locale and returns it. */
export const setDeviceLocalisation = async (): Promise<string> => {
  const locale = normaliseLocale(deviceLocale.localeIdentifier());
  await keyValueStorage.set(StorageKeys.DEVICE_LOCALE, locale);
  return locale;
};

/** The language of the phone. */
export const setLanguage = async (): Promise<LanguageEntry> => matchLanguage(await setDeviceLocalisation());

/** The locale that the portal's pages understand. */
export const getLocateCode = ({ webLocaleCode }: LanguageEntry): string =>
  languageList.some((entry) => entry.webLocaleCode === webLocaleCode) && webLocaleCode
    ? webLocaleCode
    : Constants.DEFAULT_LOCALE_CODE;

export const getLanguageCodes = (): AppThunk => (dispatch) => {
  dispatch(loadLanguageCodes(languageList));
};

/** Stores whether the language in force runs from right to left. Nothing before the phone's locale is known. */
const checkLanguageDirection = async (): Promise<'true' | 'false' | undefined> => {
  const deviceLocale = await keyValueStorage.get(StorageKeys.DEVICE_LOCALE);
  if (!deviceLocale) return undefined;
  const selected = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
  const direction = isArabic(selected?.localeCode ?? deviceLocale) ? 'true' : 'false';
  await keyValueStorage.set(StorageKeys.DISPLAY_RTL, direction);
  return direction;
};

/** Turns the layout round where the language needs it. That takes a restart, which keeps the person signed in. */
const settleLayoutDirection = async (locale: LocaleCode, mayTurnBack: boolean): Promise<void> => {
  if (isArabic(locale) === deviceLocale.isRTL) return;
  if (isArabic(locale)) {
    deviceLocale.forceRTL(true);
    await deviceLocale.restartApplication();
  } else if (mayTurnBack) {
    deviceLocale.allowRTL(false);
    deviceLocale.forceRTL(false);
    await deviceLocale.restartApplication();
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
    await setLanguageForTimeFunctions(entry.timeLocaleCode);
    await localeStrings.setLocale(entry.localeCode);
    deviceLocale.announceLanguage(entry.localeCode);
    dispatch(doneLanguageCode(entry));
    // A full phone can't keep the choice: the application speaks the language all the same.
    await keyValueStorage.set(StorageKeys.SELECTED_LANGUAGE, JSON.stringify(entry));
    const direction = await checkLanguageDirection();
    await setDeviceLocalisation();
    if (!isInitial) ports.tellPhone();
    await settleLayoutDirection(entry.localeCode, !isInitial && direction === 'false');
    return true;
  };
