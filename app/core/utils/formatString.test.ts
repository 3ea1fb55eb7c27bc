/*
 * Checks that formatString fills places by index, keeps unmatched ones, and inserts "$&"
 * literally.
 */
import { formatString } from './formatString';

it.each([
  ['{1} of {0}', [3, 10], '10 of 3'],
  ['{0} {0} {1}', ['a'], 'a a {1}'],
  ['{0}', ['{1}', 'x'], '{1}'],
  ['{0}-{1}', ['x', '{0}'], 'x-x'],
  ['{0}', ["$& $' $1"], "$& $' $1"],
])('fills "%s"', (template, values, text) => {
  expect(formatString(template, ...values)).toBe(text);
});
