import type { UITimeValue } from '../types';

/** Engines read three digits of a fraction at most; the service writes up to seven. */
const withoutFraction = (text: string): string => text.replace(/\.\d+/, '');

/** A text without an offset is a time of the device's own zone. */
export const readDateTime = (text: string | undefined): UITimeValue => {
  const time = Date.parse(withoutFraction(text ?? ''));
  return Number.isNaN(time) ? '' : time;
};
