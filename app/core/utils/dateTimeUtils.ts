import type { Dayjs } from 'dayjs';

import { localeStrings } from '../../localization/localeStrings';
import { serviceNow } from '../network/serviceClock';
import { calendarPhrases } from './calendarPhrases.data';
import { clockLooks } from './clock';
import { dayjs, TimeFormat } from './dayjs';
import { formatString } from './formatString';
import { utcInstantOf } from './instantOf';
import { dateFormat, writeYear } from './languageFormats';

const shortDay = { day: 'numeric', month: 'short' } as const;
/** Writes a day and its month. A writer stays in the zone in which it was made, so each look at the clock makes a new one. */
let writer: { madeFor: string; day: Intl.DateTimeFormat } | undefined;

/** "21. Dez.", "21 Dec", "12月21日": as the language writes it. */
const dayAndMonth = (time: Dayjs): string => {
  const madeFor = `${dayjs.locale()} ${clockLooks.get()}`;
  if (writer?.madeFor !== madeFor) writer = { madeFor, day: dateFormat(shortDay) };
  return writer.day.format(time.toDate());
};

/** The date library has one form of each month. Behind a day, Czech, Greek and Romanian write another one. */
const longDate = (time: Dayjs): string =>
  writeYear(dateFormat({ day: 'numeric', month: 'long', year: 'numeric' }), time.toDate());

/** A text without a zone is a time in UTC; a number counts milliseconds. */
export type ServiceTime = string | number | Date;

const toLocalTime = (time?: ServiceTime | null) => dayjs(utcInstantOf(time));

const weekdayTexts = [
  'sundayAt',
  'mondayAt',
  'tuesdayAt',
  'wednesdayAt',
  'thursdayAt',
  'fridayAt',
  'saturdayAt',
] as const;

/** Ten digits are seconds. */
export const convertUnixTimestamp = <Value extends ServiceTime>(value: Value): Value | number =>
  /^\d{10}$/.test(String(value)) ? Number(value) * 1000 : value;

const toPattern = (piece: string): string => {
  if (piece === '1:00 pm') return TimeFormat.LOCALE_TIME_FORMAT;
  if (piece === 'MM-DD-YYYY') return TimeFormat.LOCALE_DATE_FORMAT;
  return piece && `[${piece}]`;
};
/** The pattern of a catalog text that was split at "//": its examples of a time and a date are places. */
export const formatTimeArr = (pieces: readonly string[]): string => pieces.map(toPattern).join('');

/** American short forms; every other language has an order and a clock of its own. */
const shortForms = {
  time: (time: Dayjs) => time.format(TimeFormat.TIME_MILITARY_PATTERN),
  day: (time: Dayjs) => time.format(TimeFormat.INCIDENT_HISTORY_FORMAT_PARTTERN),
  dayAndYear: (time: Dayjs) => time.format(TimeFormat.TRAVEL_TIME_FORMAT_PATTERN),
  date: (time: Dayjs) => time.format('MM/DD/YY'),
  longDate: (time: Dayjs) => time.format(TimeFormat.DATE_FORMAT_PATTERN),
  longDateAndTime: (time: Dayjs) => time.format(TimeFormat.SENTREL_DATE_FORMAT_PATTERN),
};
const localForms: typeof shortForms = {
  time: (time) => time.format(TimeFormat.LOCALE_TIME_FORMAT),
  day: dayAndMonth,
  dayAndYear: (time) => writeYear(dateFormat({ ...shortDay, year: 'numeric' }), time.toDate()),
  date: (time) => time.format(TimeFormat.LOCALE_DATE_FORMAT),
  longDate,
  longDateAndTime: (time) => time.format('LLL').replace(time.format('LL'), longDate(time)),
};

const formsOfLanguage = () => (dayjs.locale() === 'en' ? shortForms : localForms);

/** "1:05 PM", or as the language writes a time. */
export const formatClockTime = (time: ServiceTime): string => formsOfLanguage().time(toLocalTime(time));

/** A zone at that time, as the language names it: "GMT", "MEZ", "UTC+13". Without one, the phone's. */
export const formatZone = (time: ServiceTime, timeZone?: string): string =>
  dateFormat({ timeZoneName: 'short', timeZone })
    .formatToParts(toLocalTime(time).toDate())
    .find(({ type }) => type === 'timeZoneName')?.value ?? '';

/** "January 5th, 2024", or as the language writes a date in words. */
export const formatLongDate = (time: ServiceTime): string => formsOfLanguage().longDate(toLocalTime(time));

/** "January 5th, 2024 at 1:05 PM", or as the language writes it. */
export const formatLongDateAndTime = (time: ServiceTime): string =>
  formsOfLanguage().longDateAndTime(toLocalTime(time));

/** "Jan 05", or as the language writes a day. */
export const formatDay = (time: ServiceTime): string => formsOfLanguage().day(toLocalTime(time));

/** "Jan 05 2024", or as the language writes a day with its year. */
export const formatDayAndYear = (time: ServiceTime): string =>
  formsOfLanguage().dayAndYear(toLocalTime(time));

/** The exact part of a year takes long to work out, and a list asks for each row that it draws. */
const isElevenMonthsOld = (time: Dayjs, now: Dayjs): boolean =>
  now.diff(time, 'day') > 300 && now.diff(time, 'year', true) > 0.917;

export const formatTimeWithYear = (time: ServiceTime): string => {
  const local = toLocalTime(time);
  const now = dayjs();
  const forms = formsOfLanguage();
  if (isElevenMonthsOld(local, now)) return forms.date(local);
  const isToday = local.month() === now.month() && local.date() === now.date();
  return isToday ? forms.time(local) : forms.day(local);
};

export const formatMilitaryTime = (time: ServiceTime): string =>
  toLocalTime(time).format(TimeFormat.TIME_MILITARY_BODY_PATTERN);

/** Without a time, today. */
export const formatTimeWithYearForMap = (time?: ServiceTime | null): string =>
  toLocalTime(time && convertUnixTimestamp(time)).format('YYYY-MM-DD');

/** "5 minutes ago" by the clock of the services: on a phone that is slow it isn't "in 5 minutes". */
export const formatTimeStampForEventFeed = (time: ServiceTime): string =>
  toLocalTime(time).startOf('minute').from(serviceNow());

/** "Today at 1:05 PM", "Sunday at 1:05 PM", "01/05/2024 at 1:05 PM". */
export const formatTimestamp = (time: ServiceTime): string => {
  const local = toLocalTime(time);
  const weekday = formatTimeArr(localeStrings[weekdayTexts[local.day()] ?? 'sundayAt'].split('//'));
  const [sameDay, lastDay, nextDay] = calendarPhrases[dayjs.locale()] ?? [];
  const sameElse = formatTimeArr(localeStrings.dateAtText.split('//'));
  return local.calendar(undefined, {
    sameDay,
    lastDay,
    nextDay,
    lastWeek: weekday,
    nextWeek: weekday,
    sameElse,
  });
};

/** "01/05/2024 at 1:05 PM"; in words the last two days are called "Today" and "Yesterday". */
export const formatDateAndTime = (time: ServiceTime, isInWords = false): string => {
  const local = toLocalTime(time);
  const { today, yesterday, updatedTimeText } = localeStrings;
  const word = isInWords && [today, yesterday][dayjs().startOf('day').diff(local.startOf('day'), 'day')];
  const day = word || local.format(TimeFormat.LOCALE_DATE_FORMAT);
  return formatString(updatedTimeText, day, formsOfLanguage().time(local));
};

/** a minus b in milliseconds, both at whole seconds. */
export const compareDates = (a: ServiceTime, b: ServiceTime): number =>
  toLocalTime(a).startOf('second').diff(toLocalTime(b).startOf('second'));

/** A date text with the local offset, at whole seconds. */
export const addTimeToDate = (
  time: ServiceTime,
  amount: number,
  unit: 'second' | 'minute' | 'hour' | 'day' | 'week' | 'month' | 'year',
): string => toLocalTime(time).add(amount, unit).format();
