import { localeStrings } from './localeStrings';
import { en_US } from './tables/en_US';

/** What people call a country that is written otherwise in the lists. */
const shortNames: Partial<Record<string, string>> = {
  AE: 'UAE',
  CD: 'DRC',
  CI: 'Ivory Coast',
  CZ: 'Czech Republic',
  GB: 'UK, Great Britain, England, Engeland, Angleterre, Inglaterra, Inghilterra, İngiltere, Англия, Αγγλία, إنجلترا',
  KP: 'North Korea',
  KR: 'South Korea',
  NL: 'Holland',
  SZ: 'Swaziland',
  TL: 'East Timor',
  TR: 'Turkey',
  US: 'USA, US, America, Amerika, EE.UU., США, Америка, Αμερική, أمريكا',
};

const english: Partial<Record<string, string>> = en_US;

/** By which people look for a country: its name in their language and in English, and what it is called in short. */
export const namesOf = (code: string): string => {
  const key = `countryCodeName${code}`;
  // "Virgin Islands, U.S." is one name: nobody who looks for "US" means them.
  const names = [localeStrings.textFor(key), english[key]].map((name) => name?.replaceAll(',', ''));
  return [...names, shortNames[code]].filter(Boolean).join(', ');
};

export interface NamedCountry {
  /** ISO code of the country. */
  code: string;
  name: string;
  /** By which it is found, too. */
  words?: string;
}

/** Phones know Chinese by its script, and would take their own language for any other name of it. */
const scripts: Partial<Record<string, string>> = { zh_CN: 'zh-Hans', zh_TW: 'zh-Hant' };

const collator = (): Intl.Collator => {
  const language = localeStrings.getLanguage();
  return new Intl.Collator(scripts[language] ?? language.replace('_', '-'));
};

/** Countries with their names in the current language, in its order. `name` is for those that no table has. */
export const nameCountries = (countries: readonly { code: string; name: string }[]): NamedCountry[] => {
  const { compare } = collator();
  return countries
    .map(({ code, name }) => ({
      code,
      name: localeStrings.textFor(`countryCodeName${code}`) ?? name,
      words: namesOf(code),
    }))
    .sort((one, other) => compare(one.name, other.name));
};
