/*
 * Builds the list of countries once, when the module loads, and the indexes that find one by code
 * or by name. The names table decides which countries exist and what they are called; the package
 * only adds facts. The lookups return the same objects as the list, which lets other modules
 * compare countries by identity.
 */
import { all } from 'country-codes-list';

import { type CountryCode, countryNames } from './countryNames.data';
import { plainText } from './plainText';

export interface Country {
  /** ISO 3166-1 alpha-2 in lower case */
  code: CountryCode;
  iso3: string;
  /** ISO 3166-1 numeric, as the atlas keeps its outline */
  number: string;
  name: string;
  continent: string;
  language: string;
  languageCode: string;
  currency: string;
}

const facts = new Map(all().map((each) => [each.countryCode.toLowerCase(), each]));

/**
 * A country the package doesn't know stays in the list with empty facts. Of a language name only
 * the part before a comma or bracket is kept: "Spanish, Castilian" becomes "Spanish".
 */
export const countries: readonly Country[] = Object.entries(countryNames).map(([code, name]) => {
  const known = facts.get(code);
  return {
    code: code as CountryCode,
    iso3: known?.countryCodeAlpha3 ?? '',
    number: known?.countryCodeNumeric ?? '',
    name,
    continent: known?.region ?? '',
    language: (known?.officialLanguageNameEn ?? '').replace(/[,(].*/, '').trim(),
    languageCode: known?.officialLanguageCode ?? '',
    currency: known?.currencyNameEn ?? '',
  };
});

/**
 * Compares beginnings only, with just enough letters to tell names apart: "Dominican R" takes in
 * the Dominican Republic but not Dominica.
 */
const withArticle =
  /^(Bahamas|British V|Cayman|Central Af|Cocos|Comoros|Cook|Czech|Democratic|Dominican R|Faroe|Gambia|Maldives|Marshall|Netherl|Northern M|Palestin|Philipp|Pitcairn|Seychel|Solomon|Turks|United)/;

export const inSentence = ({ name }: Country): string => (withArticle.test(name) ? `the ${name}` : name);

const byCode = new Map(
  countries.flatMap((each) => [each.code, each.iso3.toLowerCase()].map((key) => [key, each])),
);
/**
 * Keys pass through plainText just as the wanted name does, so accents, capitals and signs make no
 * difference.
 */
const byName = new Map(countries.map((each) => [plainText(each.name), each]));

/** By either of the two ISO codes, in any case. */
export const findCountry = (code: string): Country | undefined => byCode.get(code.toLowerCase());

export const findCountryByName = (name: string): Country | undefined => byName.get(plainText(name));
