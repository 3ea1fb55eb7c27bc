import { mkdirSync, writeFileSync } from 'node:fs';

import { languageList } from '../app/localization/languageList';
import * as data from './names.data';

/**
 * Writes the names of countries, months and weekdays in each language, from Node's language data.
 * The phone doesn't carry that data for every language. Run it with `npx tsx scripts/make-names.ts`.
 */
const folder = 'app/localization/tables/names';

const monthKeys =
  'january february march april may june july august september october november december'.split(' ');
const weekdayKeys = 'monday tuesday wednesday thursday friday saturday sunday'.split(' ');

// Their long names carry a remark on the state that they belong to.
const namedShort = ['HK', 'MO', 'PS'];

// These show the names of their parent.
const children = ['en_GB', 'es_MX', 'fr_CA'];

type Names = [key: string, text: string][];

const countryNames = (locale: string, tag: string): Names => {
  const long = new Intl.DisplayNames([tag], { type: 'region', fallback: 'none' });
  const short = new Intl.DisplayNames([tag], { type: 'region', fallback: 'none', style: 'short' });
  const own = { AN: data.netherlandsAntilles[locale], ...data.countryExceptions[locale] };
  const nameOf = (code: string) =>
    own[code as keyof typeof own] ?? (namedShort.includes(code) ? short : long).of(code) ?? '';
  return data.countryCodes
    .filter((code) => locale === 'en_US' || !data.onlyInEnglish.includes(code))
    .map((code) => [`countryCodeName${code}`, nameOf(code)]);
};

const capitalised = (text: string, tag: string): string =>
  text.charAt(0).toLocaleUpperCase(tag) + text.slice(1).replace('-feira', '');

const dateNames = (locale: string, tag: string): Names => {
  const months = new Intl.DateTimeFormat(tag, { month: 'long', timeZone: 'UTC' });
  const weekdays = new Intl.DateTimeFormat(tag, { weekday: 'long', timeZone: 'UTC' });
  const own = data.monthExceptions[locale]?.split(' ');
  // The first of January 2024 was a Monday.
  const monthName = (month: number) => own?.[month] ?? months.format(Date.UTC(2024, month, 1));
  const weekdayName = (day: number) => weekdays.format(Date.UTC(2024, 0, day + 1));
  return [
    ...monthKeys.map((key, month): [string, string] => [key, capitalised(monthName(month), tag)]),
    ...weekdayKeys.map((key, day): [string, string] => [key, capitalised(weekdayName(day), tag)]),
  ];
};

const quoted = (text: string): string => (text.includes("'") ? `"${text}"` : `'${text}'`);

const writeNames = (locale: string): void => {
  const tag = locale.replace('_', '-');
  const rows = [...dateNames(locale, tag), ...countryNames(locale, tag)];
  const lines = rows.map(([key, text]) => `  ${key}: ${quoted(text)},\n`).join('');
  writeFileSync(
    `${folder}/${locale}.ts`,
    `// Written by scripts/make-names.ts.\nexport const names = {\n${lines}};\n`,
  );
};

mkdirSync(folder, { recursive: true });
languageList
  .map((entry) => entry.localeCode)
  .forEach((locale) => {
    if (!children.includes(locale)) writeNames(locale);
  });
