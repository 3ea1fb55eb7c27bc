/*
 * Checks the texts of dateTimeUtils against a clock frozen at Wednesday, 15 January 2025, 14:30:20
 * local time. Inputs are built from local parts and turned into UTC texts, so the expected words
 * hold in whatever zone the tests run. The dayjs locale is global and read at each call: a test
 * sets it before formatting, and it goes back to English afterwards.
 */
import 'dayjs/locale/cs';
import 'dayjs/locale/de';
import 'dayjs/locale/en-gb';
import 'dayjs/locale/nb';

import { hearServiceTime } from '../network/serviceClock';
import {
  addTimeToDate,
  compareDates,
  convertUnixTimestamp,
  formatDateAndTime,
  formatLongDateAndTime,
  formatMilitaryTime,
  formatTimestamp,
  formatTimeStampForEventFeed,
  formatTimeWithYear,
  formatTimeWithYearForMap,
} from './dateTimeUtils';
import { dayjs } from './dayjs';

/** Wednesday; a service writes the same moment in UTC, without a zone. */
const now = new Date(2025, 0, 15, 14, 30, 20);
/**
 * Months count from 1 here. Without its "Z" the text looks like a service's, which has to be read
 * as UTC.
 */
const local = (month: number, day: number, hour = 13, minute = 5, year = 2025): string =>
  new Date(year, month - 1, day, hour, minute).toISOString().replace('Z', '');

beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());
afterEach(() => dayjs.locale('en'));

// The weekday reaches six days back: the 9th is still "Thursday", the 8th is written as a date.
it.each([
  ['en', local(1, 15, 1), 'Today at 1:05 AM'],
  ['en', local(1, 14, 23), 'Yesterday at 11:05 PM'],
  ['en', local(1, 16), 'Tomorrow at 1:05 PM'],
  ['en', local(1, 12), 'Sunday at 1:05 PM'],
  ['en', local(1, 9, 0), 'Thursday at 12:05 AM'],
  ['en', local(1, 8), '01/08/2025 at 1:05 PM'],
  ['en', local(2, 15), '02/15/2025 at 1:05 PM'],
  ['en-gb', local(1, 7), '07/01/2025 at 13:05'],
  ['de', local(1, 15), 'Heute um 13:05 Uhr'],
])('writes in %s the time %s as "%s"', (locale, time, text) => {
  dayjs.locale(locale);
  expect(formatTimestamp(time)).toBe(text);
  // The same moment as a number of milliseconds must give the same words.
  expect(formatTimestamp(Date.parse(`${time}Z`))).toBe(text);
});

// 20 March is 301 days back, past the quick test of 300 but only about 0.82 of a year, so it keeps
// its day form. 10 February, at about 0.93, is over the limit of 0.917. 15 January 2024 shares
// today's day and month, and age has to be tested first to keep it from showing a time.
it.each([
  ['en', local(1, 15, 9), '9:05 AM'],
  ['en', local(3, 20, 9, 0, 2024), 'Mar 20'],
  ['en', local(2, 10, 9, 0, 2024), '02/10/24'],
  ['en', local(1, 15, 9, 0, 2024), '01/15/24'],
  ['de', local(1, 15, 19), '19:05'],
  ['de', local(12, 20, 9, 0, 2024), '20. Dez.'],
  ['de', local(2, 10, 9, 0, 2024), '10.02.2024'],
  ['en-gb', local(12, 20, 9, 0, 2024), '20 Dec'],
])('shortens in %s the time %s to "%s"', (locale, time, text) => {
  dayjs.locale(locale);
  expect(formatTimeWithYear(time)).toBe(text);
});

// Days are counted from midnight to midnight, so 23:05 is "Yesterday" after only 15 hours.
// Tomorrow gives -1, which has no word, and stays in numbers.
it.each([
  [local(1, 15, 1), '01/15/2025 at 1:05 AM', 'Today at 1:05 AM'],
  [local(1, 14, 23), '01/14/2025 at 11:05 PM', 'Yesterday at 11:05 PM'],
  [local(1, 13), '01/13/2025 at 1:05 PM', '01/13/2025 at 1:05 PM'],
  [local(1, 16), '01/16/2025 at 1:05 PM', '01/16/2025 at 1:05 PM'],
])('names the day and the time of %s: "%s", "%s"', (time, inNumbers, inWords) => {
  expect(formatDateAndTime(time)).toBe(inNumbers);
  expect(formatDateAndTime(time, true)).toBe(inWords);
});

it.each([
  ['en', 'January 15th, 2025 at 1:05 PM'],
  ['cs', '15. ledna 2025 13:05'],
  ['nb', '15. januar 2025 kl. 13:05'],
])('writes in %s a whole date in words', (locale, text) => {
  dayjs.locale(locale);
  expect(formatLongDateAndTime(local(1, 15))).toBe(text);
});

it('reads ten digits as seconds', () => {
  const seconds = Math.floor(now.getTime() / 1000);
  expect(convertUnixTimestamp(seconds)).toBe(seconds * 1000);
  expect(convertUnixTimestamp(seconds * 1000)).toBe(seconds * 1000);
  expect(formatTimeWithYearForMap(seconds)).toBe('2025-01-15');
  expect(formatTimeWithYearForMap()).toBe('2025-01-15');
  // Five past midnight: east of Greenwich the UTC text still names 1 January, so the day must be
  // taken after the conversion to local time.
  expect(formatTimeWithYearForMap(local(1, 2, 0))).toBe('2025-01-02');
});

it('writes times of day and relative times', () => {
  expect(formatMilitaryTime(local(1, 15, 23))).toBe('23:05');
  expect(formatTimeStampForEventFeed(local(1, 15, 14, 25))).toBe('5 minutes ago');
});

it('says of nothing that has happened that it will, on a phone with a slow clock', () => {
  const tellTime = (ahead: number) => hearServiceTime(new Date(Date.now() + ahead).toUTCString(), Date.now());
  tellTime(12 * 60_000);
  // The services are 12 minutes ahead, so 7 minutes ahead of the phone is 5 minutes ago for them.
  expect(formatTimeStampForEventFeed(Date.now() + 7 * 60_000)).toBe('5 minutes ago');
  // Sets the services' clock level with the phone's again.
  tellTime(0);
});

it('compares and adds at whole seconds', () => {
  // Cut to whole seconds these are 1 and 0; uncut they would be 1800 milliseconds apart.
  expect(compareDates('2025-01-15T10:00:01.900', '2025-01-15T10:00:00.100')).toBe(1000);
  const later = addTimeToDate(local(1, 31), 1, 'month');
  // February has no 31st, so the month's last day is taken.
  expect(later).toMatch(/^2025-02-28T13:05:00[+-]\d\d:\d\d$/);
});
