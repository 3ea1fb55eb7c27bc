import { loadTable } from './loadTable';
import { en_US } from './tables/en_US';
import type { LocaleCode, LocaleTable, TextKey } from './types';

const english: LocaleTable = en_US;

let current: LocaleCode = 'en_US';
let table: LocaleTable = english;
let wanted: LocaleCode = current;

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
};

const catalog = {
  /** The current locale code, as the services get it. */
  getLanguage: (): LocaleCode => current,
  setLocale,
  /** For a key that is put together at run time: `textFor('countryCodeName' + code)`. */
  textFor,
};

/**
 * Every text that the application shows: `localeStrings.okText`.
 * A text is read when a screen draws, so that it follows a change of the language.
 */
export const localeStrings = new Proxy(catalog, {
  get: (target, name: string) =>
    Object.hasOwn(target, name) ? target[name as keyof typeof target] : textFor(name),
}) as typeof catalog & Readonly<Record<TextKey, string>>;
