/*
 * Checks the map geometry against distances that can be worked out by hand, with the stress on
 * edges far from their corners, the date line and high latitudes.
 */
import {
  circleToPolygon,
  distanceToArea,
  getAverageCoordinate,
  getDistance,
  type LngLat,
  lookBelow,
} from './geodesy';

it.each([
  ['the equator', 0, -0.0687],
  ['far north, where a point covers half as much', 60, 60 - 0.0343],
])('looks so many points south of a place: %s', (_case, latitude, expected) => {
  const [longitude, south] = lookBelow([20, latitude], 10, 100);
  expect(longitude).toBe(20);
  expect(south).toBeCloseTo(expected, 3);
});

/**
 * Takes its limits as south, north, west, east, but returns corners with longitude first, the
 * first one repeated to close the ring.
 */
const box = (south: number, north: number, west: number, east: number): LngLat[] => [
  [west, south],
  [east, south],
  [east, north],
  [west, north],
  [west, south],
];
const boston = { latitude: 42.3554, longitude: -71.0605 };
const fiji = { latitude: -17.2, longitude: -179 };

// The box from 177 to -178 spans 5 degrees across the date line, not 355. With two points the
// nearer one counts: 77 km, though the line between them passes right by the place.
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
  // Two per cent, but at least 50 metres, so that short distances aren't held to a few metres.
  const tolerance = Math.max(0.05, expected * 0.02);
  expect(Math.abs(distanceToArea(place, area, 'km') - expected)).toBeLessThan(tolerance);
});

it('measures distances', () => {
  const origin = { latitude: 0, longitude: 0 };
  const quarter = { latitude: 0, longitude: 90 };
  expect(getDistance(origin, origin)).toBe(0);
  // A quarter of the equator: 3958.8 * π / 2 miles.
  expect(getDistance(origin, quarter)).toBeCloseTo(6218.47, 1);
  expect(getDistance(origin, quarter, 'km')).toBeCloseTo(10007.54, 1);
  expect(getDistance(origin, quarter, 'feet')).toBeNaN();
  expect(
    getAverageCoordinate([
      [0, 1],
      [4, 3],
    ]),
  ).toEqual([2, 2]);
});

it('draws a circle as a closed ring, every vertex at the radius', () => {
  const ring = circleToPolygon([10, 50], 5000, 62);
  expect(ring).toHaveLength(63);
  expect(ring[62]).toEqual(ring[0]);
  ring.forEach(([longitude, latitude]) => {
    const distance = getDistance({ longitude: 10, latitude: 50 }, { longitude, latitude }, 'km');
    // The circle uses a radius of 6378137 metres and getDistance 6371 km, so 5 km measures as
    // about 4.994.
    expect(distance).toBeCloseTo(5, 1);
  });
  expect(circleToPolygon([10, 50], 5000)).toHaveLength(33);
  // Starts in the east, about 0.045 degrees out; the right-hand rule adds 90 degrees to the
  // bearing, so the next vertex lies south.
  const [start, next] = circleToPolygon([0, 0], 5000, { numberOfEdges: 4, rightHandRule: true, bearing: 90 });
  expect(start?.[0]).toBeGreaterThan(0.04);
  expect(next?.[1]).toBeLessThan(-0.04);
});
