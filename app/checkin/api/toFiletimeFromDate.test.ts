import { toFiletimeFromDate } from './toFiletimeFromDate';

it.each([
  ['1970-01-01T00:00:00Z', '116444736000000000'],
  ['1601-01-01T00:00:00Z', '0'],
  [
    '2025-06-01T12:34:56.789Z',
    String((BigInt(Date.UTC(2025, 5, 1, 12, 34, 56, 789)) + 11644473600000n) * 10000n),
  ],
])('writes %s as an exact number of intervals', (date, text) => {
  expect(JSON.stringify(toFiletimeFromDate(date))).toBe(text);
});
