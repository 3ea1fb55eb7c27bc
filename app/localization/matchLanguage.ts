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
