import { instantOf } from './instantOf';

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
