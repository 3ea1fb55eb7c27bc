import { Constants } from '../core/config/Constants';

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
