import { deviceLocale } from '../../platform/device/deviceLocale';

/**
 * Keeps the words of a date or an address in their order inside a text of the other writing direction. Nothing
 * else needs the marks.
 */
export const isolate = (text: string): string => (deviceLocale.isRTL ? `\u2068${text}\u2069` : text);
