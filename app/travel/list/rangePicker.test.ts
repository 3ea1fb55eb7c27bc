import { addDay, describeRange, queryOf, touches } from './rangePicker';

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

it('asks for a day more at each end, and takes what touches the days themselves', () => {
  const range = { start: second, end: fifth };
  expect(queryOf(range)).toBe(`time_start=${seconds(1)}&time_end=${seconds(7) - 1}`);
  const isIn = (from: number, until: number) => touches(range, seconds(from) * 1000, seconds(until) * 1000);
  expect([isIn(1, 1), isIn(1, 2), isIn(5, 9), isIn(6, 9), isIn(NaN, NaN)]).toEqual([
    false,
    true,
    true,
    false,
    true,
  ]);
});
