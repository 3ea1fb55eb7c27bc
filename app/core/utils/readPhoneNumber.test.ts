import { phone } from '../../../test/phone';
import { IsValidPhone, phoneCountry, readPhoneNumber } from './readPhoneNumber';

const london = { dialCode: '+44', digits: '2079460104' };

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
