import { isLongEnough, searchFor } from './plainText';

it.each([
  ['evacuation', 'Évacuation immédiate'],
  ['ÉVAC', 'evacuation'],
  ['strasse', 'Hauptstraße 4'],
  ['italya', 'İtalya'],
  ['isvicre', 'İsviçre'],
  ['IRMAK', 'Irmak, ırmak'],
  ['wlochy', 'Włochy'],
  ['ελλαδα', 'Ελλάδα'],
  ['ΕΛΛΗΝΑΣ', 'Έλληνας'],
  ['danmork', 'Danmörk'],
  ['иемен', 'Йемен'],
  ['المانيا', 'ألمانيا'],
  ['الاردن', 'الأُردن'],
  ['مصرى', 'مصري'],
  ['ＴＯＫＹＯ', 'Tokyo'],
  ['ﾄﾞｲﾂ', 'ドイツ'],
  ['한', '한국'],
  ['viet nam', 'Việt-Nam'],
  ['cote divoire', 'Côte d’Ivoire'],
  ['st lucia', 'St. Lucia'],
  ['+44', 'United Kingdom +44'],
  [' new ', 'New York'],
  ['leave  the', 'Leave\nthe building'],
  ['', 'anything'],
])('finds "%s" in "%s"', (typed, text) => {
  expect(searchFor(typed)(null, text)).toBe(true);
});

it.each([
  ['भरत', 'भारत'],
  ['+44', '+244'],
  ['paris', 'Parma'],
])('does not find "%s" in "%s"', (typed, text) => {
  expect(searchFor(typed)(text, undefined)).toBe(false);
});

it.each([
  ['ab', false],
  ['abc', true],
  ['法', true],
  ['日本', true],
  ['독', true],
  ['かな', true],
])('"%s" is enough to search for: %s', (typed, isEnough) => {
  expect(isLongEnough(typed, 3)).toBe(isEnough);
});
