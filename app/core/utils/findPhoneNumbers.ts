import { loadRules } from './readPhoneNumber';

/**
 * A phone number with its "+" anywhere in a text, as they are written in America, also one that ends in a word:
 * "+1 800-FLOWERS", "+1 800-GOT-JUNK". It is whole, or none. A new expression each time, as callers keep a position in it.
 */
export const matchPhoneNumberPatternString = (): RegExp =>
  /([+])([0-9]( |-)?)?(\(?[0-9]{3}\)?|[0-9]{3})( |-)([0-9]{3}( |-)[0-9]{4}|[a-zA-Z0-9]{3}-?[a-zA-Z0-9]{4,})(?![a-zA-Z0-9]|[ -][0-9])/;

/** "24/7", "24h": beside a number, and no part of it. */
const hours = /24\s*\/\s*7|\d+(?=\p{L})/gu;

/** The phone numbers in a text that can be called from everywhere. The rules of all countries tell where each one ends. */
export const findPhoneNumbers = async (text: string): Promise<string[]> => {
  const rules = /[+＋]\p{Nd}/u.test(text) ? await loadRules() : undefined;
  if (!rules) return [];
  const withoutHours = text.replace(hours, (match) => '·'.repeat(match.length));
  return rules
    .findPhoneNumbersInText(withoutHours, { extended: true })
    .filter(({ startsAt }) => !/[\w/=]/.test(text.charAt(startsAt - 1)))
    .filter(({ number }) => number.isValid() || number.countryCallingCode === '1')
    .map(({ startsAt, endsAt }) => text.slice(startsAt, endsAt).replace(/^\(/, ''));
};
