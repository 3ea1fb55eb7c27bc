import { dateOrder } from '../../core/utils/dateOrder';

const wholeDate = 8;

/** Arabic and Persian keyboards type digits of their own. */
const toPlainDigits = (text: string): string =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

const readDigits = (text: string): string => text.replace(/\D/g, '').slice(0, wholeDate);

/** Marks stand between numbers, and behind the last one only when the date is whole. */
const fill = (digits: string, order: string): string => {
  const left = [...digits];
  let text = '';
  for (const place of order) {
    if (left.length === 0 && digits.length < wholeDate) break;
    text += 'DMY'.includes(place) ? left.shift() : place;
  }
  return text;
};

/** "4/" means "04/". */
const completeLastNumber = (typed: string): string =>
  typed.replace(/(^|\D)(\d)(?=\D$)/, (_match, mark: string, digit: string) => `${mark}0${digit}`);

/** A typed date with the marks between its numbers set by themselves. `before` is the text so far. */
export const maskDate = (typed: string, before: string, order = dateOrder): string => {
  const plain = toPlainDigits(typed);
  if (plain.length > before.length) return fill(readDigits(completeLastNumber(plain)), order);
  const digits = readDigits(plain);
  // Who deletes a mark means the digit in front of it.
  const isMarkDeleted = plain.length < before.length && digits === readDigits(before);
  return fill(isMarkDeleted ? digits.slice(0, -1) : digits, order);
};
