import { FeatureType } from '../config/FeatureType';
import { formatString } from './formatString';
import { hasPermission } from './hasPermission';
import { toFiletimeFromDate } from './toFiletimeFromDate';

it.each([
  ['{1} of {0}', [3, 10], '10 of 3'],
  ['{0} {0} {1}', ['a'], 'a a {1}'],
  ['{0}', ['{1}', 'x'], '{1}'],
  ['{0}-{1}', ['x', '{0}'], 'x-x'],
  ['{0}', ["$& $' $1"], "$& $' $1"],
])('fills "%s"', (template, values, text) => {
  expect(formatString(template, ...values)).toBe(text);
});

it('grants the features of a profile', () => {
  const granted = Object.entries(FeatureType)
    .filter(([, bit]) => hasPermission({ features: 100 }, bit))
    .map(([name]) => name);
  expect(granted).toEqual(['Reports', 'SOS', 'EventFeed']);
  expect(hasPermission({ features: null }, FeatureType.SOS)).toBe(false);
});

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
