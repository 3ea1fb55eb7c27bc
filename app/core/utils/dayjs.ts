/*
 * Extends the one shared dayjs object with plugins and exports it with the patterns and units used
 * alongside it. Modules that need "Do", "L", "LT", calendar() or from() rely on these calls having
 * run, which importing dayjs from here ensures.
 */
import library from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

library.extend(advancedFormat);
library.extend(calendar);
library.extend(customParseFormat);
library.extend(localizedFormat);
library.extend(relativeTime);
library.extend(utc);

/** The date library with all that the application uses. The language service sets its locale. */
export const dayjs = library;

/**
 * TIME_MILITARY_PATTERN gives "1:05 PM"; the 24-hour "13:05" comes from
 * TIME_MILITARY_BODY_PATTERN. SHORT_DATE is fixed, while LOCALE_DATE_FORMAT follows the locale.
 */
export const TimeFormat = Object.freeze({
  DATE_FORMAT_PATTERN: 'MMMM Do, YYYY',
  SENTREL_DATE_FORMAT_PATTERN: 'MMMM Do, YYYY [at] h:mm A',
  TIME_MILITARY_PATTERN: 'h:mm A',
  TIME_MILITARY_BODY_PATTERN: 'HH:mm',
  INCIDENT_HISTORY_FORMAT_PARTTERN: 'MMM DD',
  TRAVEL_TIME_FORMAT_PATTERN: 'MMM DD YYYY',
  SHORT_DATE: 'MM/DD/YYYY',
  LOCALE_DATE_FORMAT: 'L',
  LOCALE_TIME_FORMAT: 'LT',
} as const);

/** Milliseconds. */
export const Time = Object.freeze({
  second: 1000,
  minute: 60000,
  hour: 3600000,
} as const);

export const MeridiemType = Object.freeze({
  AM: 'AM',
  PM: 'PM',
} as const);
export type MeridiemType = (typeof MeridiemType)[keyof typeof MeridiemType];
