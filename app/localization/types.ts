import type { en_US } from './tables/en_US';

/** The name of a text, the same in every language. */
export type TextKey = keyof typeof en_US;

/** The texts of one language. What a table lacks is shown in English. */
export type LocaleTable = Partial<Record<TextKey, string>>;

export type LocaleCode =
  | 'en_US'
  | 'en_GB'
  | 'ar_AE'
  | 'cs_CZ'
  | 'da_DK'
  | 'de'
  | 'el_GR'
  | 'es_ES'
  | 'es_MX'
  | 'fi'
  | 'fr'
  | 'fr_CA'
  | 'hi_IN'
  | 'hu_HU'
  | 'it'
  | 'ja_JP'
  | 'ko_KR'
  | 'nb_NO'
  | 'nl'
  | 'pl_PL'
  | 'pt_BR'
  | 'pt_PT'
  | 'ro_RO'
  | 'ru'
  | 'sv_SE'
  | 'th_TH'
  | 'tr_TR'
  | 'zh_CN'
  | 'zh_TW';

export interface LanguageEntry {
  /** As the picker shows it. */
  name: string;
  /** The region code: the picker's selection key. */
  code: string;
  localeCode: LocaleCode;
  /** The locale that the portal's pages understand. */
  webLocaleCode?: string;
  /** The locale name of the date library. */
  timeLocaleCode?: string;
}
