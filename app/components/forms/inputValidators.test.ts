/*
 * Runs the form validators and the range helper on fixed inputs and compares the results; the
 * cases are mostly the edges where an answer flips.
 */
import { rangeWithStep } from '../sheets/rangeWithStep';
import {
  containsSpecialChar,
  IsValidEmail,
  IsValidFollowUpPhone,
  matchTelephonyIDPatternString,
  notUserName,
  uniqueCharCount,
} from './inputValidators';

test.each([
  ['ann@acme.test', true],
  ['ann.lee+alerts@acme_mail.test', true],
  ["o'neil@a.b-c.test", true],
  ['ann@acme', false],
  ['ann@acme.test.', false],
  ['ann@_acme.test', false],
  ['ann..lee@acme.test', false],
  ['.ann@acme.test', false],
  ['ann lee@acme.test', false],
  [' ann@acme.test', false],
  ['ann@acme.test\n', false],
])('address %j is valid: %s', (text, isValid) => {
  expect(IsValidEmail(text)).toBe(isValid);
});

test('a follow-up number has ten characters or more', () => {
  // Nine characters fail and ten pass; only the length counts, so letters would pass too.
  expect(['123456789', '1234567890'].map(IsValidFollowUpPhone)).toEqual([false, true]);
});

test('a password differs from the user name and has characters enough', () => {
  expect(notUserName('Ann', 'aNN')).toBe(false);
  expect(notUserName('Ann1', 'ann')).toBe(true);
  // An empty name on either side gives false, even though the two texts differ.
  expect(notUserName('', 'ann')).toBe(false);
  expect(['aaaa', 'aA1!', undefined].map(uniqueCharCount)).toEqual([1, 4, 0]);
  expect(['Ab12', 'Ab 12', 'Äb12'].map(containsSpecialChar)).toEqual([false, true, true]);
});

// A global expression keeps its `lastIndex` after `exec`. Were one object shared, the second round
// would go on from index 9 and find 987654321.
test('identifiers are found inside a text, each time from its start', () => {
  for (let round = 0; round < 2; round += 1)
    expect(matchTelephonyIDPatternString().exec('123456789 or 987654321')?.[0]).toBe('123456789');
});

test('a range leaves its end out', () => {
  // The next step, 175, would lie beyond 160.
  expect(rangeWithStep(100, 160, 25)).toEqual([100, 125, 150]);
  expect(rangeWithStep(0, 3)).toEqual([0, 1, 2]);
  expect(rangeWithStep(5, 5, 25)).toEqual([]);
});
