/*
 * Pins how a text becomes an instant: by its own offset, else by a zone, by UTC or by the phone's
 * clock.
 */
import { instantOf, readServiceTime, utcInstantOf } from './instantOf';

// In the last row the first look, at 04:00 UTC, still finds New York five hours behind; the
// second, at 09:00 UTC, finds four, hence 08:00.
test.each([
  ['2026-01-01T10:00:00Z', 'Asia/Tokyo', '2026-01-01T10:00:00.000Z'],
  ['2026-01-01T10:00:00+02:00', 'Asia/Tokyo', '2026-01-01T08:00:00.000Z'],
  ['2026-01-01T10:00:00', 'Asia/Tokyo', '2026-01-01T01:00:00.000Z'],
  ['2026-07-01T00:30:00', 'America/New_York', '2026-07-01T04:30:00.000Z'],
  // An hour before and an hour after the clocks go forward at 2:00.
  ['2026-03-08T01:00:00', 'America/New_York', '2026-03-08T06:00:00.000Z'],
  ['2026-03-08T04:00:00', 'America/New_York', '2026-03-08T08:00:00.000Z'],
])('%s in %s is %s', (text, zone, instant) => {
  expect(new Date(instantOf(text, zone)).toISOString()).toBe(instant);
});

it.each(['2026-01-01T10:00:00', '2026-01-01T10:00:00.1234567', '2026-01-01T11:00:00.1234567+01:00'])(
  'reads %s as a time in UTC, wherever the phone is',
  (text) => expect(new Date(utcInstantOf(text)).toISOString()).toMatch(/^2026-01-01T10:00:00/),
);

// Intl throws for a zone name it doesn't know, and the phone's own clock steps in.
it('reads the time of a zone that the phone is too old to know by its own clock', () => {
  const text = '2026-01-01T10:00:00';
  expect(instantOf(text, 'Europe/Newtown')).toBe(new Date(text).getTime());
});

it('reads the times of trips in the zone of the phone', () => {
  expect(readServiceTime('2026-01-01T10:00:00.0000000')).toBe(new Date(2026, 0, 1, 10).getTime());
  // A missing text and one that names no time both give undefined, not NaN.
  expect([readServiceTime(), readServiceTime('soon')]).toEqual([undefined, undefined]);
});
