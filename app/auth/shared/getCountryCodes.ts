import { dialCodes } from '../../core/utils/dialCodes.data';
import { phoneCountry } from '../../core/utils/readPhoneNumber';
import { nameCountries } from '../../localization/countryNames';
import { localeStrings } from '../../localization/localeStrings';
import type { DialCodeEntry } from '../types';

const listCountryCodes = (): DialCodeEntry[] => {
  const codes: Partial<Record<string, string>> = dialCodes;
  const all = nameCountries(Object.keys(codes).map((code) => ({ code, name: code })));
  const own = phoneCountry().code;
  return [...all.filter(({ code }) => code === own), ...all.filter(({ code }) => code !== own)].map(
    (country) => ({ ...country, dial_code: codes[country.code] ?? '' }),
  );
};

let listed: { language: string; countries: DialCodeEntry[] } | undefined;

/** The countries and their dial codes: the phone's own first, the others in the order of the current language. */
export const getCountryCodes = (): DialCodeEntry[] => {
  const language = localeStrings.getLanguage();
  if (listed?.language !== language) listed = { language, countries: listCountryCodes() };
  return listed.countries;
};
