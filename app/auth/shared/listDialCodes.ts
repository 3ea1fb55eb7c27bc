import { localeStrings } from '../../localization/localeStrings';
import type { DialCode } from '../types';
import { dialCodes } from './dialCodes.data';

/** The countries and their dial codes, in the table's order and with the names of the present language. */
export const listDialCodes = (): DialCode[] =>
  Object.entries(dialCodes).map(([code, dialCode]) => ({
    code,
    dial_code: dialCode,
    name: localeStrings.textFor(`countryCodeName${code}`) ?? code,
  }));
