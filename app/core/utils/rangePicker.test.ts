import { addDay, describeRange, queryOf } from './rangePicker';

const [second, fifth, ninth] = ['2025-03-02', '2025-03-05', '2025-03-09'];
const seconds = (date: number): number => new Date(2025, 2, date).getTime() / 1000;

it.each([
  ['the first day', {}, fifth, { start: fifth }, '03/05/2025'],
  ['the same day again', { start: fifth }, fifth, { start: fifth }, '03/05/2025'],
  ['a later day', { start: fifth }, ninth, { start: fifth, end: ninth }, '03/05/2025 - 03/09/2025'],
  ['an earlier day', { start: fifth }, second, { start: second, end: fifth }, '03/02/2025 - 03/05/2025'],
  ['a third day', { start: second, end: fifth }, ninth, { start: ninth }, '03/09/2025'],
])('forms a range: %s', (_, before, day, expected, text) => {
  const range = addDay(before, day);
  expect(range).toEqual(expected);
  expect(describeRange(range)).toBe(text);
});

it('asks for whole days of the phone', () => {
  expect(queryOf(second, fifth)).toBe(`time_start=${seconds(2)}&time_end=${seconds(6) - 1}`);
});
