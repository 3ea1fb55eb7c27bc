import { dialCodes } from '../../core/utils/dialCodes.data';
import { localeStrings } from '../../localization/localeStrings';
import type { DialCodeEntry } from '../types';

/** The countries and their dial codes, in the table's order and with the names of the current language. */
export const getCountryCodes = (): DialCodeEntry[] =>
  Object.entries(dialCodes).map(([code, dialCode]) => ({
    code,
    dial_code: dialCode,
    name: localeStrings.textFor(`countryCodeName${code}`) ?? code,
  }));
