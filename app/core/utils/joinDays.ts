import { deviceLocale } from '../../platform/device/deviceLocale';

/** The first of two dates stands where people begin to read. Numbers alone would always run from left to right. */
export const joinDays = (first: string, last: string): string =>
  `${deviceLocale.isRTL ? '\u200f' : ''}${first} - ${last}`;
