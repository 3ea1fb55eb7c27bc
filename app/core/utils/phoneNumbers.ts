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

const loadRules = () => import('libphonenumber-js/min').catch(() => undefined);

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

/** The keys of a telephone from 2 to 9. */
const keys = ['ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'];

const keyOf = (letter: string): string =>
  String(keys.findIndex((letters) => letters.includes(letter.toUpperCase())) + 2);

/** A word behind an area code: "+1 800-FLOWERS", "1-800-555-HELP". Other words beside a number aren't dialled. */
const spelled =
  /(?<![\d\p{L}])(?:\+?1[-. ]+\(?\d{3}\)?|\+?(?:0800|1[38]00)|\(\d{3}\)|\d{3}(?=-))[-. ]*(?:\d{3}[-. ]*)?[a-z][a-z\d]*(?:-[a-z\d]+)*/giu;

/** "555 0100 ext. 12": a comma is the pause before an extension. */
const extension = /(?<=\d)\s*[(,;]?\s*(?:ext(?:ension|n)?|x)[.:=]?\s*(?=\d)/gi;

/** "+44 (0)20 …": dialled within the country alone. Italy's 0 always is. */
const zeroOfHome = /^(\D*(?:\+|00)(?!\s*39)[^(]*)\(\s*0\s*\)/;

/** "+44 020 …", of countries where no number has it abroad. */
const bareZeroOfHome =
  /^(\D*(?:\+|00)\s*(?:2[07]|3[1-3]|353|4[013-9]|421|6[0-46]|8[1246]|9[0-58]|9[67]\d)\D*)0/;

/** "112/110": one of them, and no longer number. */
const oneOfMany = /^\D*([1-9]\d\d)(?:\s*[/,;&]\s*\d{3})+\D*$/;

/** Begins another number: "030 123456 / 030 123457". The slash of "030/123456" belongs to one. */
const anotherNumber = /\/(?=\s*\(?0(?:[^\d\n]*\d){6})|(?<=(?:\d[^\d\n]*){10})\//g;

/** Hours, and whatever else stands in brackets behind a number. */
const remarks = /24\s*\/\s*7|(?<=(?:\d[^\d\n]*){7})\([^]*/g;

/** Digits with all that may stand between them. Those of "24h" are part of a word, those of "110番" aren't. */
const number = /[+*#]?(?<!\d)(?!\d\d?\p{L})\d+(?:[^\d\p{L}+?=&:\n]*(?<!\d)(?!\d\d?\p{L})\d+)*#?/gu;

/** Orders to the network, such as one that forwards all calls: "**21*…#". */
const order = /^\D*[*#](?:[*#]\d|\d+[*#])/;

/** "*677" calls the police in some places. Before a longer number the sign is an order, too. */
const isShort = (text: string): boolean => /^[*#]\d{2,4}$/.test(text);

const countDigits = (text: string): number => text.replace(/\D/g, '').length;

/**
 * What the dialler takes for a number, whichever way it is written, and with words beside it. An empty text when there is
 * none, or an order to the network: numbers come from alerts and services.
 */
export const toDialable = (text: string): string => {
  const plain = toPlainDigits(text.normalize('NFKC')).replace(zeroOfHome, '$1').replace(bareZeroOfHome, '$1');
  if (order.test(plain.replace(/\s/g, ''))) return '';
  const spoken = plain
    .replace(oneOfMany, '$1')
    .replace(extension, ',')
    .replace(spelled, (word) => word.replace(/[a-z]/gi, keyOf))
    .replace(remarks, '')
    .replace(anotherNumber, '\n');
  const found = spoken.match(number) ?? [];
  const [longest = ''] = [...found].sort((a, b) => countDigits(b) - countDigits(a));
  const dialled = longest.replace(/[^\d+*#,;]/g, '');
  return isShort(dialled) ? dialled : dialled.replace(/^[*#]/, '');
};

/** Somebody can be called there. "N/A" and "0" say that there is no number; 000 is Australia's. */
export const isCallable = (text: string): boolean => /[1-9]|^000$/.test(toDialable(text));
