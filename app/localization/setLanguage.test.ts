import { matchLanguage, normaliseLocale } from './setLanguage';

it.each([
  ['en_US', 'US'],
  ['en_US_POSIX', 'US'],
  ['en_AU', 'GB'],
  ['en', 'GB'],
  ['fr_BE', 'FR'],
  ['fr_CA', 'CA'],
  ['pt', 'PT'],
  ['pt_BR', 'BR'],
  ['es_US', 'ES'],
  ['zh_Hant_TW', 'TW'],
  ['zh_Hans_SG', 'CN'],
  ['zh_HK', 'CN'],
  ['ko-Kore_KR', 'KR'],
  ['ar_EG', 'AE'],
  ['ar', 'AE'],
  ['de_DE@calendar=gregorian', 'DE'],
  ['nn_NO', 'US'],
  ['uk_UA', 'US'],
  ['', 'US'],
  [null, 'US'],
])('a phone set to %s finds the row %s', (identifier, code) => {
  expect(matchLanguage(normaliseLocale(identifier)).code).toBe(code);
});
