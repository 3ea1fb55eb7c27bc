import { bothDatesSelected } from './datePicker';
import {
  checkBetweenDates,
  checkStartAndEndDates,
  type DateRange,
  findSelectedDays,
  getQueries,
} from './rangePicker';

const day = (date: number): string => `2025-03-${String(date).padStart(2, '0')}`;
const range = (start?: number, end?: number): DateRange => ({
  startingDay: start ? day(start) : undefined,
  endingDay: end ? day(end) : undefined,
});
const seconds = (date: number): number => new Date(2025, 2, date).getTime() / 1000;

/** The picker's state after a tap, as the screen keeps it. */
const tap = (tappedBefore: DateRange, typedBefore: DateRange, date: number) => {
  let [tapped, typed, text] = [tappedBefore, typedBefore, 'before'];
  findSelectedDays(
    tappedBefore,
    (value) => (tapped = value),
    typedBefore,
    text,
    (value) => (text = value),
    day(date),
    () => ([tapped, typed, text] = [{}, {}, '']),
  );
  return { tapped, typed, text };
};

it.each([
  ['the first tap', range(), range(), 5, range(5), '03/05/2025'],
  ['the same day again', range(5), range(), 5, range(5), '03/05/2025'],
  ['a later day', range(5), range(), 9, range(5, 9), 'before - 03/09/2025'],
  ['an earlier day', range(5), range(), 2, range(2, 5), '03/02/2025 - before'],
  ['a tap beside a typed start', range(), range(10), 2, range(2, 10), '03/02/2025 - before'],
  ['a tap behind a typed start', range(), range(10), 12, range(10, 12), 'before - 03/12/2025'],
])('forms a range: %s', (_, tappedBefore, typedBefore, date, expected, text) => {
  expect(tap(tappedBefore, typedBefore, date)).toEqual({ tapped: expected, typed: typedBefore, text });
});

it.each([
  ['tapped', range(2, 5), range()],
  ['typed', range(), range(2, 5)],
  ['half tapped, half typed', range(2), range(5)],
])('starts anew after a range that was %s', (_, tapped, typed) => {
  expect(tap(tapped, typed, 7)).toEqual({ tapped: range(7), typed: {}, text: '03/07/2025' });
});

it.each([
  ['tapped', range(10, 2), range()],
  ['typed', range(), range(2, 10)],
  ['typed start, tapped start', range(2), range(10)],
  ['tapped beside a typed start', range(2, 10), range(10)],
  ['tapped behind a typed start', range(2, 10), range(2)],
])('draws and sends the range: %s', (_, tapped, typed) => {
  const setText = jest.fn();
  const ends = [1, 2, 5, 10].map((date) => checkStartAndEndDates(tapped, typed, day(date)));
  expect(ends.map(({ startingDay }) => startingDay)).toEqual([false, true, false, false]);
  expect(ends.map(({ endingDay }) => endingDay)).toEqual([false, false, false, true]);
  expect([1, 2, 5, 10].map((date) => checkBetweenDates(typed, tapped, setText, day(date)))).toEqual([
    false,
    false,
    true,
    false,
  ]);
  expect(setText).toHaveBeenLastCalledWith('03/02/2025 - 03/10/2025');
  expect(getQueries(tapped, typed, 'all')).toBe(`time_start=${seconds(2)}&time_end=${seconds(10)}`);
  expect(bothDatesSelected(tapped, typed, 'DoubleSelection')).toBe(true);
});

it('waits for the second day', () => {
  expect(getQueries(range(2), range(), 'all')).toBe('all');
  expect(bothDatesSelected(range(2), range(), 'DoubleSelection')).toBe(false);
  expect(bothDatesSelected(range(), range(), 'SingleSelection')).toBe(true);
  expect(checkStartAndEndDates(range(2), range(), day(2))).toEqual({ startingDay: true, endingDay: false });
});
