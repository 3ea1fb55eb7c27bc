/*
 * Fixes by example what the phone number helpers accept and return. readPhoneNumber splits a text
 * into dial code and digits, toDialable cuts free text down to what can be dialled, and two
 * finders pick numbers out of running text. The cases stand in tables, input beside expected
 * result, and several differ in one detail only, so a change to a rule shows in the row that
 * depends on it.
 */
import { phone } from '../../../test/phone';
import {
  findPhoneNumbers,
  isCallable,
  IsValidPhone,
  matchPhoneNumberPatternString,
  phoneCountry,
  readPhoneNumber,
  toDialable,
} from './phoneNumbers';

/**
 * The 0 in front is missing here, since it is dialled only within the country.
 */
const london = { dialCode: '+44', digits: '2079460104' };

// A code within the text wins over the chosen country. 011 leads abroad under +1, but under +44
// the text 0113 496 0104 is an ordinary number that merely begins so. Italian numbers keep their
// 0.
it.each([
  ['as at home', '02079460104', '+44', london],
  ['without the 0', '2079460104', '+44', london],
  ['with blanks and hyphens', ' 020-7946 0104 ', '+44', london],
  ['with the code of its country', '+44 20 7946 0104', '+44', london],
  ['with both', '+44 (0)20 7946 0104', '+44', london],
  ['while another country is chosen', '+44 20 7946 0104', '+1', london],
  ['with the way out of the country', '0044 20 7946 0104', '+49', london],
  ['with the way out of America', '011 44 20 7946 0104', '+1', london],
  ['copied from a list of contacts', '\u202a+44 20 7946 0104\u202c', '+1', london],
  ['in Arabic digits', '٠٢٠٧٩٤٦٠١٠٤', '+44', london],
  [
    'whose area begins with the way out of America',
    '0113 496 0104',
    '+44',
    { ...london, digits: '1134960104' },
  ],
  ['that keeps its 0', '06 698 12345', '+39', { dialCode: '+39', digits: '0669812345' }],
  ['in America', '(555) 010-0101', '+1', { dialCode: '+1', digits: '5550100101' }],
  ['of a satellite phone', '+870 773111632', '+1', { dialCode: '+870', digits: '773111632' }],
  ['of another country', '02079460104', '+1', undefined],
  ['that is too short', '0207 946', '+44', undefined],
  ['that is none', 'ann@acme.test', '+44', undefined],
])('reads a number %s', async (_name, text, dialCode, number) => {
  expect(await readPhoneNumber(text, dialCode)).toEqual(number);
});

// The country isn't always the second part: in zh_Hant-HK a script stands before it. es_419 and de
// name no country, and both fall back to US.
it.each([
  ['tr_TR', 'TR', '+90'],
  ['zh_TW_#Hant', 'TW', '+886'],
  ['zh_Hant-HK', 'HK', '+852'],
  ['pt_BR_#u-fw-mon', 'BR', '+55'],
  ['en_US_POSIX', 'US', '+1'],
  ['es_419', 'US', '+1'],
  ['de', 'US', '+1'],
])('knows the country of a phone with %s', (locale, code, dialCode) => {
  phone.locale = locale;
  expect(phoneCountry()).toEqual({ code, dialCode });
});

// Remarks and second numbers are cut off, and an extension follows a comma, the sign for a pause.
// Letters count as keys in numbers such as 1-800-555-HELP, where HELP gives 4357. A 0 after a
// country code goes for +44 but stays for +39. A slash parts 112/110 into two numbers, yet
// 800/555/0120 is one.
it.each([
  ['+44 20 7946 0104', '+442079460104'],
  ['+44 (0)20 7946 0104', '+442079460104'],
  ['(+49) (0) 30 123456', '+4930123456'],
  ['0044 (0)20 7946 0104', '00442079460104'],
  ['+39 (0)6 698 12345', '+390669812345'],
  ['+1 (555) 010-0101', '+15550100101'],
  ['8 (495) 123-45-67', '84951234567'],
  ['٠٥٠١٢٣٤٥٦٧', '0501234567'],
  ['１１９', '119'],
  ['＋８１ ３ １２３４ ５６７８', '+81312345678'],
  ['*677', '*677'],
  ['#77', '#77'],
  ['Tel. 020 7946 0104', '02079460104'],
  ['020 7946 0104 (24h)', '02079460104'],
  ['020 7946 0104 24/7', '02079460104'],
  ['24h hotline: 020 7946 0104 (Mon-Fri 8-18)', '02079460104'],
  ['999 POLICE', '999'],
  ['112 or 911', '112'],
  ['+44 20 7946 0104 / +44 20 7946 0105', '+442079460104'],
  ['1-800-555-HELP', '18005554357'],
  ['+1 800-FLOWERS', '+18003569377'],
  ['1-800-got-junk now', '18004685865'],
  ['+1 (800) CONTACTS', '+180026682287'],
  ['+1 800 555 0120 ext. 12', '+18005550120,12'],
  ['555 0120x12 (24h)', '5550120,12'],
  ['+1 646 558 8656,,123456789#,,*1234#', '+16465588656,,123456789#,,*1234#'],
  ['911?body=x&y', '911'],
  ['+44 020 7946 0104', '+442079460104'],
  ['+420 012 345 678', '+420012345678'],
  ['+39 06 698 12345', '+390669812345'],
  ['+18005550120p5', '+18005550120'],
  ['110番', '110'],
  ['٩٩٩شرطة', '999'],
  ['03-1234-5678 24時間', '0312345678'],
  ['112/110', '112'],
  ['110, 119, 120', '110'],
  ['020 7946 0104 / 020 7946 0105', '02079460104'],
  ['+1 800 555 0120 / 5', '+18005550120'],
  ['+49 (0)30/123456-0', '+49301234560'],
  ['0049 35201/70000', '00493520170000'],
  ['800/555/0120', '8005550120'],
  ['Building 12: 020 7946 0104', '02079460104'],
  ['Out of order', ''],
  ['', ''],
])('dials "%s" as %s', (text, dialled) => {
  expect(toDialable(text)).toBe(dialled);
});

// Such codes give nothing at all rather than a shortened number, also with blanks, a plus or a
// word in front. *677 and #77 above pass: they have a single sign, at the start.
it.each([
  '**21*+19005550199#',
  '*21*19005550199#',
  '##002#',
  '*#06#',
  '+*#06#',
  '#31#19005550199',
  'Call **21*1900#',
  '** 21 * 1900 #',
])('gives no order to the network: %s', (text) => {
  expect(toDialable(text)).toBe('');
});

it('takes the sign of an order from a number', () => {
  // Before a long number a single star is dropped, while the 72 behind it stays.
  expect(toDialable('*72 1 900 555 0199')).toBe('7219005550199');
});

it.each([
  ['*677', true],
  ['000', true],
  ['0', false],
  ['N/A', false],
  ['**21*1900#', false],
])('can call "%s": %s', (text, isPossible) => {
  expect(isCallable(text)).toBe(isPossible);
});

// The limits are 5 and 14 digits. A plus or a blank is refused even where the length would fit.
it.each([
  ['1234', false],
  ['12345', true],
  ['12345678901234', true],
  ['123456789012345', false],
  ['+12345678', false],
  ['123 45678', false],
])('phone number %j is valid: %s', (text, isValid) => {
  expect(IsValidPhone(text)).toBe(isValid);
});

it('finds American numbers in a text at once, each time from its start', () => {
  const text = 'Call +1 (555) 010-0101 with 123456789.';
  // Two rounds, because a shared expression with the global flag would begin its second search
  // where the first match ended.
  for (let round = 0; round < 2; round += 1)
    expect(matchPhoneNumberPatternString().exec(text)?.[0]).toBe('+1 (555) 010-0101');
  for (const number of ['+1 800-FLOWERS', '+1 800-GOT-JUNK', '+1 (800) CONTACTS'])
    expect(matchPhoneNumberPatternString().exec(`Call ${number}, now`)?.[0]).toBe(number);
  // A 1 without its plus, other countries' codes and a word that runs on into digits all find
  // nothing.
  for (const other of ['1 (555) 010-0101', '+971 501 234567', '+965 500 12345', '+1 800-FLOWERS2 4'])
    expect(matchPhoneNumberPatternString().exec(`Call ${other} now`)).toBeNull();
});

// A number is found whole or not at all: with "12 people" right behind it, it is left out. A
// remark such as 24/7 isn't part of the match, but an extension is. Digits in a link and signed
// coordinates don't count.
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
