import { deviceLocale } from '../../platform/device/deviceLocale';

const places: Readonly<Record<string, string>> = Object.freeze({ day: 'DD', month: 'MM', year: 'YYYY' });
/** Marks that turn the writing direction have no place in a pattern. */
const directionMarks = /[\u200e\u200f\u061c]/g;

const numericDate = (identifier: string): Intl.DateTimeFormat =>
  new Intl.DateTimeFormat(identifier.replaceAll('_', '-'), {
    calendar: 'gregory',
    day: 'numeric',
    month: 'numeric',
    year: 'numeric',
  });

const readNumericDate = (identifier: string | null): Intl.DateTimeFormat => {
  try {
    return numericDate(identifier ?? 'en-US');
  } catch {
    return numericDate('en-US');
  }
};

/** How a locale writes a date in numbers, for example "MM/DD/YYYY" or "DD.MM.YYYY". */
export const getDateOrder = (identifier: string | null): string =>
  readNumericDate(identifier)
    .formatToParts()
    .map(({ type, value }) => places[type] ?? (type === 'literal' ? value : ''))
    .join('')
    .replace(directionMarks, '')
    .trim();

/** The order of this phone. */
export const dateOrder = (): string => getDateOrder(deviceLocale.localeIdentifier());
