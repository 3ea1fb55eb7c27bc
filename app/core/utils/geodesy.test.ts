import { distanceToArea, type LngLat, lookBelow } from './geodesy';

it.each([
  ['the equator', 0, -0.0687],
  ['far north, where a point covers half as much', 60, 60 - 0.0343],
])('looks so many points south of a place: %s', (_case, latitude, expected) => {
  const [longitude, south] = lookBelow([20, latitude], 10, 100);
  expect(longitude).toBe(20);
  expect(south).toBeCloseTo(expected, 3);
});

const box = (south: number, north: number, west: number, east: number): LngLat[] => [
  [west, south],
  [east, south],
  [east, north],
  [west, north],
  [west, south],
];
const boston = { latitude: 42.3554, longitude: -71.0605 };
const fiji = { latitude: -17.2, longitude: -179 };

it.each([
  ['just beside a long straight edge', boston, box(42.3581, 42.8, -71.7, -70.4), 0.3],
  ['in a narrow strip without corners nearby', boston, box(42.35, 42.36, -72.3, -69.8), 0],
  ['in an area over the date line', fiji, box(-19, -16, 177, -178), 0],
  ['half a world from such an area', boston, box(50, 52, 179, -179), 7450],
  ['in an area as wide as the world', boston, box(-90, 90, -180, 180), 0],
  [
    'between two points, which have no area',
    boston,
    [[-72, 42.3554] as LngLat, [-70, 42.3554] as LngLat],
    77,
  ],
])('measures the way to an area in kilometres: %s', (_case, place, area, expected) => {
  const tolerance = Math.max(0.05, expected * 0.02);
  expect(Math.abs(distanceToArea(place, area, 'km') - expected)).toBeLessThan(tolerance);
});
