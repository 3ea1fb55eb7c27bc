import { en_US } from './tables/en_US';
import type { LocaleCode, LocaleTable, TextKey } from './types';

const noTexts: LocaleTable = {};

const loadCanadianFrench = async (): Promise<LocaleTable> => {
  const [{ fr }, { fr_CA }] = await Promise.all([import('./tables/fr'), import('./tables/fr_CA')]);
  return { ...fr, ...fr_CA };
};

/** Each language is a file of its own, read when it is chosen. */
const loaders: Record<LocaleCode, () => Promise<LocaleTable>> = {
  en_US: () => Promise.resolve(noTexts),
  en_GB: () => Promise.resolve(noTexts),
  ar_AE: () => import('./tables/ar_AE').then((m) => m.ar_AE),
  cs_CZ: () => import('./tables/cs_CZ').then((m) => m.cs_CZ),
  da_DK: () => import('./tables/da_DK').then((m) => m.da_DK),
  de: () => import('./tables/de').then((m) => m.de),
  el_GR: () => import('./tables/el_GR').then((m) => m.el_GR),
  es_ES: () => import('./tables/es_ES').then((m) => m.es_ES),
  es_MX: () => import('./tables/es_ES').then((m) => m.es_ES),
  fi: () => import('./tables/fi').then((m) => m.fi),
  fr: () => import('./tables/fr').then((m) => m.fr),
  fr_CA: loadCanadianFrench,
  hi_IN: () => import('./tables/hi_IN').then((m) => m.hi_IN),
  hu_HU: () => import('./tables/hu_HU').then((m) => m.hu_HU),
  it: () => import('./tables/it').then((m) => m.it),
  ja_JP: () => import('./tables/ja_JP').then((m) => m.ja_JP),
  ko_KR: () => import('./tables/ko_KR').then((m) => m.ko_KR),
  nb_NO: () => import('./tables/nb_NO').then((m) => m.nb_NO),
  nl: () => import('./tables/nl').then((m) => m.nl),
  pl_PL: () => import('./tables/pl_PL').then((m) => m.pl_PL),
  pt_BR: () => import('./tables/pt_BR').then((m) => m.pt_BR),
  pt_PT: () => import('./tables/pt_PT').then((m) => m.pt_PT),
  ro_RO: () => import('./tables/ro_RO').then((m) => m.ro_RO),
  ru: () => import('./tables/ru').then((m) => m.ru),
  sv_SE: () => import('./tables/sv_SE').then((m) => m.sv_SE),
  th_TH: () => import('./tables/th_TH').then((m) => m.th_TH),
  tr_TR: () => import('./tables/tr_TR').then((m) => m.tr_TR),
  zh_CN: () => import('./tables/zh_CN').then((m) => m.zh_CN),
  zh_TW: () => import('./tables/zh_TW').then((m) => m.zh_TW),
};

export const loadTable = (code: LocaleCode): Promise<LocaleTable> => loaders[code]();

const english: LocaleTable = en_US;

let current: LocaleCode = 'en_US';
let table: LocaleTable = english;
let wanted: LocaleCode = current;
/** A phone takes its time over each text, and screens write the same ones again and again. */
const capitals = new Map<string, string>();

const textFor = (key: string): string | undefined => {
  const name = key as TextKey;
  if (Object.hasOwn(table, name)) return table[name];
  return Object.hasOwn(english, name) ? english[name] : undefined;
};

/** Makes a language the current one as soon as its texts are there. The last call wins. */
const setLocale = async (code: LocaleCode): Promise<void> => {
  wanted = code;
  const texts = await loadTable(code);
  if (wanted !== code) return;
  current = code;
  table = texts;
  capitals.clear();
};

const inCapitals = (text: string): string => {
  const written = capitals.get(text) ?? text.toLocaleUpperCase(current.replace('_', '-'));
  capitals.set(text, written);
  return written;
};

const catalog = {
  /** The current locale code, as the services get it. */
  getLanguage: (): LocaleCode => current,
  setLocale,
  /** For a key that is put together at run time: `textFor('countryCodeName' + code)`. */
  textFor,
  /** A text in capitals as its language writes them: Greek without accents, Turkish with two kinds of "I". */
  inCapitals,
};

/**
 * Every text that the application shows: `localeStrings.okText`.
 * A text is read when a screen draws, so that it follows a change of the language.
 */
export const localeStrings = new Proxy(catalog, {
  get: (target, name: string) =>
    Object.hasOwn(target, name) ? target[name as keyof typeof target] : textFor(name),
}) as typeof catalog & Readonly<Record<TextKey, string>>;
