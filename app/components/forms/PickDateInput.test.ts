import { maskDate } from './PickDateInput';

const type = (keys: string, order: string): string =>
  [...keys].reduce((text, key) => maskDate(key === '<' ? text.slice(0, -1) : text + key, text, order), '');

test.each([
  ['04052027', 'MM/DD/YYYY', '04/05/2027'],
  ['4/5/2027', 'MM/DD/YYYY', '04/05/2027'],
  ['4.5.2027', 'DD.MM.YYYY', '04.05.2027'],
  ['20270405', 'YYYY. MM. DD.', '2027. 04. 05.'],
  ['٠٥٠٤٢٠٢٧', 'DD/MM/YYYY', '05/04/2027'],
  ['040520279', 'MM/DD/YYYY', '04/05/2027'],
  ['abc', 'MM/DD/YYYY', ''],
  ['040', 'MM/DD/YYYY', '04/0'],
  ['040<<<', 'MM/DD/YYYY', ''],
  // The last mark of a whole date can't be deleted alone.
  ['20270405<6', 'YYYY. MM. DD.', '2027. 04. 06.'],
])('%s typed in the order %s reads %s', (keys, order, text) => {
  expect(type(keys, order)).toBe(text);
});
