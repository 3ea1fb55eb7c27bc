import { startApp } from '../../test/startApp';
import { getCountryCodes } from '../auth/shared/getCountryCodes';
import { searchFor } from '../core/utils/plainText';
import { nameCountries } from './countryNames';
import { localeStrings } from './localeStrings';
import type { LocaleCode } from './types';

afterEach(() => localeStrings.setLocale('en_US'));

const countries = [
  { code: 'DE', name: 'Germany' },
  { code: 'AT', name: 'Austria' },
  { code: 'AE', name: 'United Arab Emirates' },
  { code: 'US', name: 'United States' },
  { code: 'TR', name: 'Turkey' },
  { code: 'EH', name: 'Western Sahara' },
];

it.each<[LocaleCode, string]>([
  ['en_US', 'AT DE TR AE US EH'],
  ['de', 'DE AT TR AE US EH'],
  ['tr_TR', 'DE US AT AE TR EH'],
])('lists countries in the order of %s', async (locale, order) => {
  await localeStrings.setLocale(locale);
  expect(
    nameCountries(countries)
      .map(({ code }) => code)
      .join(' '),
  ).toBe(order);
});

it.each([
  ['USA', 'US'],
  ['uae', 'AE'],
  ['turkey', 'TR'],
  ['turkiye', 'TR'],
  ['osterreich', 'AT'],
  ['austria', 'AT'],
])('finds a country by "%s" in German', async (typed, code) => {
  await localeStrings.setLocale('de');
  const isMeant = searchFor(typed);
  const found = nameCountries(countries).filter(({ name, words }) => isMeant(name, words));
  expect(found.map((country) => country.code)).toEqual([code]);
});

it("begins the dial codes with the phone's own country", async () => {
  await startApp();
  expect(getCountryCodes()[0]).toMatchObject({ code: 'US', dial_code: '+1' });
  expect(getCountryCodes()[1]).toMatchObject({ code: 'AF', dial_code: '+93' });
});
