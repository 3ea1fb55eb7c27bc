import { Constants } from '../core/config/Constants';
import { StorageKeys } from '../core/config/StorageKeys';
import { deviceLocale } from '../platform/device/deviceLocale';
import { keyValueStorage } from '../platform/storage/keyValueStorage';
import { defaultLanguage } from './languageCodeReducer';
import { languageList } from './languageList';
import type { LanguageEntry } from './types';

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

/** "zh_Hant_HK" becomes "zh_TW", "de_DE@calendar=gregorian" becomes "de_DE". */
export const normaliseLocale = (identifier: string | null): string => {
  const [locale] = (identifier ?? '').split('@');
  if (!locale) return Constants.DEFAULT_LOCALE_CODE;
  return known.find(([part]) => locale.toLowerCase().includes(part))?.[1] ?? locale;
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
