/*
 * Checks the two ways to find phone numbers: a pattern for the American form, and a search by the
 * rules of all countries, which is asynchronous because it loads them first.
 */
import { findPhoneNumbers, matchPhoneNumberPatternString } from './findPhoneNumbers';

it('finds American numbers in a text at once, each time from its start', () => {
  const text = 'Call +1 (555) 010-0101 with 123456789.';
  for (let round = 0; round < 2; round += 1)
    expect(matchPhoneNumberPatternString().exec(text)?.[0]).toBe('+1 (555) 010-0101');
  for (const number of ['+1 800-FLOWERS', '+1 800-GOT-JUNK', '+1 (800) CONTACTS'])
    expect(matchPhoneNumberPatternString().exec(`Call ${number}, now`)?.[0]).toBe(number);
  // One lacks the "+", two are grouped in another way, and the last runs on into more digits,
  // where a partial match must not be returned.
  for (const other of ['1 (555) 010-0101', '+971 501 234567', '+965 500 12345', '+1 800-FLOWERS2 4'])
    expect(matchPhoneNumberPatternString().exec(`Call ${other} now`)).toBeNull();
});

// Opening hours, web addresses and coordinates stand here as neighbours that must not be taken for
// part of a number.
it.each([
  ['Need help? Call +971 501 234567 now.', ['+971 501 234567']],
  ['اتصل +965 500 12345 الآن', ['+965 500 12345']],
  ['+٩٧١٥٠١٢٣٤٥٦٧', ['+٩٧١٥٠١٢٣٤٥٦٧']],
  ['(+44 (0)20 7946 0104), 24h', ['+44 (0)20 7946 0104']],
  ['+1 555 010 0101 24/7, or +49 30 123456 ext. 12', ['+1 555 010 0101', '+49 30 123456 ext. 12']],
  ['+44 20 7946 0104 12 people', []],
  ['https://acme.test/+442079460104', []],
  ['At +51.5074 -0.1278, conference 123456789', []],
])('finds whole numbers in "%s"', async (text, numbers) => {
  expect(await findPhoneNumbers(text)).toEqual(numbers);
});
