import { IsValidPhone } from './inputValidators';

export interface PhoneNumber {
  /** With its "+", as services and the lists of countries write it. */
  dialCode: string;
  /** What follows it: without the 0 that is dialled at home. */
  digits: string;
}

/** The way out of the country, which people dial in place of the "+". */
const wayOut = (dialCode: string): RegExp => (dialCode === '+1' ? /^\D*0(?:0|11)/ : /^\D*00/);

/** A number with its "+" needs no country beside it. */
export const bringsDialCode = (text: string): boolean => text.includes('+');

/**
 * Reads a phone number as people write and paste it: as at home, or with the code of its country, and with whatever
 * stands between the digits. Nothing for one that no phone can have. The rules of all countries come with the first
 * number; while they can't be had, digits alone count.
 */
export const readPhoneNumber = async (text: string, dialCode: string): Promise<PhoneNumber | undefined> => {
  const rules = await import('libphonenumber-js/min').catch(() => undefined);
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
