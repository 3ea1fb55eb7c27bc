import { toPlainDigits } from './plainDigits';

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
