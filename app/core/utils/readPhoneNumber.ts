import { deviceLocale } from '../../platform/device/deviceLocale';
import { Constants } from '../config/Constants';
import { dialCodes } from './dialCodes.data';
import { toPlainDigits } from './plainDigits';

export interface PhoneNumber {
  /** With its "+", as services and the lists of countries write it. */
  dialCode: string;
  /** What follows it: without the 0 that is dialled at home. */
  digits: string;
}

const codes: Partial<Record<string, string>> = dialCodes;

/** The phone's own country, for numbers without a dial code. The United States when the phone tells none. */
export const phoneCountry = (): { code: string; dialCode: string } => {
  const locale = deviceLocale.localeIdentifier() ?? '';
  const [, code = ''] = /[-_]([A-Z]{2})(?![A-Za-z\d])/.exec(locale) ?? [];
  const dialCode = codes[code];
  return dialCode
    ? { code, dialCode }
    : { code: Constants.DEFAULT_COUNTRY_CODE, dialCode: Constants.DEFAULT_COUNTRY_DIAL_CODE };
};

/** What people dial in place of the "+" where that isn't 00. */
const waysOut: Partial<Record<string, string>> = {
  '+1': '011',
  '+7': '8\\D*10',
  '+61': '0011',
  '+81': '010',
};

const wayOut = (dialCode: string): RegExp => new RegExp(`^\\D*(?:${waysOut[dialCode] ?? '00'}|00)`);

/** 5 to 14 digits, without a dialling code. */
export const IsValidPhone = (text: string): boolean => /^[0-9]{5,14}$/.test(text);

/** A number with its "+" needs no country beside it. */
export const bringsDialCode = (text: string): boolean => /[+＋]/.test(text);

/** The rules of all countries. Nothing when their code can't be fetched. */
export const loadRules = () => import('libphonenumber-js/min').catch(() => undefined);

/**
 * Reads a phone number as people write and paste it: as at home, or with the code of its country, and with whatever
 * stands between the digits. Nothing for one that no phone can have. The rules of all countries come with the first
 * number; while they can't be had, digits alone count.
 */
export const readPhoneNumber = async (typed: string, dialCode: string): Promise<PhoneNumber | undefined> => {
  const text = toPlainDigits(typed);
  const rules = await loadRules();
  if (!rules) return IsValidPhone(text) ? { dialCode, digits: text } : undefined;
  const defaultCallingCode = dialCode.slice(1);
  const number = rules.parsePhoneNumberFromString(text.replace(wayOut(dialCode), '+'), {
    defaultCallingCode,
  });
  if (!number) return undefined;
  const { countryCallingCode, nationalNumber: digits } = number;
  // Some countries keep the 0, and their rules know it. Elsewhere it is left when the number isn't complete.
  const isWhole = digits.startsWith('0') ? number.isValid() : number.isPossible();
  return isWhole ? { dialCode: `+${countryCallingCode}`, digits } : undefined;
};
