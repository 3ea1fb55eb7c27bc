import type { LanguageEntry, LocaleCode } from './types';

type Row = [
  name: string,
  code: string,
  localeCode: LocaleCode,
  webLocaleCode: string,
  timeLocaleCode: string,
];

// The order decides which row a phone's language finds first.
const rows: Row[] = [
  ['(AE) العربية', 'AE', 'ar_AE', 'ar_WW', 'ar'],
  ['中文 (CN)', 'CN', 'zh_CN', 'zh_CN', 'zh-cn'],
  ['中文 (TW)', 'TW', 'zh_TW', 'zh_TW', 'zh-tw'],
  ['Czech (CZ)', 'CZ', 'cs_CZ', 'cs_CZ', 'cs'],
  ['Dansk (DK)', 'DK', 'da_DK', 'da_DK', 'da'],
  ['Dutch (NL)', 'NL', 'nl', 'nl_NL', 'nl'],
  ['English (GB)', 'GB', 'en_GB', 'en_GB', 'en-gb'],
  ['English (US)', 'US', 'en_US', 'en_US', 'en'],
  ['Suomi (FI)', 'FI', 'fi', 'fi_FI', 'fi'],
  ['Francais (FR)', 'FR', 'fr', 'fr_FR', 'fr'],
  ['Francais (CA)', 'CA', 'fr_CA', 'fr_CA', 'fr-ca'],
  ['Deutsch (DE)', 'DE', 'de', 'de_DE', 'de'],
  ['Ελληνικά (GR)', 'GR', 'el_GR', 'el_GR', 'el'],
  ['हिंदी (IN)', 'IN', 'hi_IN', 'hi_IN', 'hi'],
  ['Magyar (HU)', 'HU', 'hu_HU', 'hu_HU', 'hu'],
  ['Italiano (IT)', 'IT', 'it', 'it_IT', 'it'],
  ['日本語 (JP)', 'JP', 'ja_JP', 'ja_JP', 'ja'],
  ['한국어 (KR)', 'KR', 'ko_KR', 'ko_KR', 'ko'],
  ['Norsk (NO)', 'NO', 'nb_NO', 'nn_NO', 'nb'],
  ['Polski (PL)', 'PL', 'pl_PL', 'pl_PL', 'pl'],
  ['Portugués (PT)', 'PT', 'pt_PT', 'pt_PT', 'pt'],
  ['Portugués (BR)', 'BR', 'pt_BR', 'pt_BR', 'pt-br'],
  ['Românâ (RO)', 'RO', 'ro_RO', 'ro_RO', 'ro'],
  // The first letter of the Russian name is a Latin one.
  ['Pусский (RU)', 'RU', 'ru', 'ru_RU', 'ru'],
  ['Español (ES)', 'ES', 'es_ES', 'es_ES', 'es'],
  ['Español (MX)', 'MX', 'es_MX', 'es_MX', 'es-mx'],
  ['Svenska (SE)', 'SE', 'sv_SE', 'sv_SE', 'sv'],
  ['ไทย (TH)', 'TH', 'th_TH', 'th_TH', 'th'],
  ['Türk (TR)', 'TR', 'tr_TR', 'tr_TR', 'tr'],
];

export const languageList: readonly LanguageEntry[] = rows.map(
  ([name, code, localeCode, webLocaleCode, timeLocaleCode]) => ({
    name,
    code,
    localeCode,
    webLocaleCode,
    timeLocaleCode,
  }),
);

/** Arabic is the one language that is laid out from right to left. */
export const isArabic = (locale?: string): boolean => locale?.startsWith('ar') ?? false;
