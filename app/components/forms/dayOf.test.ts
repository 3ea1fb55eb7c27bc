import { dayOf } from './dayOf';

test.each([
  // Wherever the tests run, one of these is another day there.
  ['2027-03-15T00:00:00+14:00', '2027-03-15'],
  ['2027-03-15T23:59:59-12:00', '2027-03-15'],
  ['2027-03-15', '2027-03-15'],
  ['Mon Mar 15 2027', '2027-03-15'],
  [new Date(2027, 2, 15), '2027-03-15'],
  [new Date(2027, 2, 15, 23, 59).getTime(), '2027-03-15'],
])('the day of %s is %s', (time, day) => {
  expect(dayOf(time)).toBe(day);
});
