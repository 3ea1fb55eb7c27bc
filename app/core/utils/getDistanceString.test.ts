/*
 * Checks conversion into the named unit: 25 miles are 40.2 km, and 40 is near enough.
 */
import { convertDistance } from './getDistanceString';

it.each([
  ['25', 'km', '40'],
  ['5', 'km', '10'],
  ['1', 'km', '5'],
  ['50', 'km', '80'],
  ['40', 'miles', '25'],
  ['80', 'miles', '50'],
])('reaches as far in the other unit: %s in %s', (distance, unit, converted) =>
  expect(convertDistance(distance, unit)).toBe(converted),
);
