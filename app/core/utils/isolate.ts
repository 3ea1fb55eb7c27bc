import { deviceLocale } from '../../platform/device/deviceLocale';

/** Hebrew and Arabic. */
const fromRight = /[\u0590-\u08ff]/;

/**
 * Keeps the words of a date or an address in their order inside a text of the other writing direction. Nothing
 * else needs the marks. `around` is a text that somebody else has written, in whatever direction.
 */
export const isolate = (text: string, around = ''): string =>
  deviceLocale.isRTL || fromRight.test(around) ? `\u2068${text}\u2069` : text;
