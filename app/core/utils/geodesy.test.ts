import { lookBelow } from './geodesy';

it.each([
  ['the equator', 0, -0.0687],
  ['far north, where a point covers half as much', 60, 60 - 0.0343],
])('looks so many points south of a place: %s', (_case, latitude, expected) => {
  const [longitude, south] = lookBelow([20, latitude], 10, 100);
  expect(longitude).toBe(20);
  expect(south).toBeCloseTo(expected, 3);
});
