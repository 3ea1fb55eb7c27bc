import type { EventSelection, MapFeature } from '../types';
import { getEventDistance } from './eventDistance';
import { toMapFeatures } from './toMapFeatures';

const square = [
  { lat: 0, lon: 0 },
  { lat: 0, lon: 2 },
  { lat: 2, lon: 2 },
  { lat: 2, lon: 0 },
];
const flood: EventSelection = {
  detailKey: 'e',
  severity: 'Severe',
  phenomena: 'FL',
  latitude: 9,
  longitude: 8,
};
const community: EventSelection = { ...flood, alertType: 'ArdenixGeneral', severity: 'low', phenomena: '' };

const draw = (event: EventSelection) => {
  const { data, drawn } = toMapFeatures([event]);
  const buckets = Object.entries(data).filter(([, features]) => 'e' in features);
  return { names: buckets.map(([name]) => name), collectionType: drawn[0]?.collectionType, data };
};

it.each([
  ['a point', flood, ['marker'], 'marker'],
  ['an area', { ...flood, polygon: square }, ['marker', 'polygon'], 'polygon'],
  ['a radius', { ...flood, radius: 5 }, ['marker', 'radius'], 'radius'],
  ['an area, but no kind', { ...flood, phenomena: '', polygon: square }, ['polygon'], 'polygon'],
  ['no kind', { ...flood, phenomena: undefined }, [], undefined],
  ['no severity', { ...flood, severity: undefined }, [], undefined],
  ['no place', { ...flood, latitude: undefined }, [], undefined],
  ['the point (0, 0)', { ...flood, latitude: 0, longitude: 0 }, ['marker'], 'marker'],
  ['a community alert', community, ['marker'], 'marker'],
  [
    'an area of two corners',
    { ...flood, polygon: [...square.slice(0, 2), ...square.slice(0, 1)] },
    ['marker'],
    'marker',
  ],
])('draws an event with %s', (_case, event, names, collectionType) => {
  expect(draw(event)).toMatchObject({ names, collectionType });
});

it('gives the features what the layers and the distance filter read', () => {
  const { data } = draw({ ...flood, polygon: square, issueTimeLocal: 1626955200 });
  const marker = data.marker.e as MapFeature;
  expect(marker).toMatchObject({
    geometry: { type: 'Point', coordinates: [1, 1] },
    latitude: 1,
    longitude: 1,
    properties: {
      id: 'e',
      icon: 'flood',
      severity: 'high',
      severityColor: '#E58218',
      issueDate: '2021-07-22',
    },
  });
  // Without an end an event never expires.
  expect(marker.properties?.expirationDate).toBeUndefined();
  const ring = [
    [0, 0],
    [2, 0],
    [2, 2],
    [0, 2],
    [0, 0],
  ];
  expect(data.polygon.e?.geometry).toEqual({ type: 'Polygon', coordinates: [ring] });
});

it('closes an outline once and names an unknown kind after its code', () => {
  const { data } = draw({ ...flood, phenomena: 'XYZ', polygon: [...square, { lat: 0, lon: 0 }] });
  expect(data.polygon.e?.geometry?.coordinates).toHaveProperty('0.length', 5);
  expect(data.marker.e).toHaveProperty('properties.icon', 'XYZ');
});

it('draws every area of an alert, and measures to the nearest', () => {
  const area = (west: number) => ({
    shapes: [
      {
        coordinates: [
          { latitude: 0, longitude: west },
          { latitude: 0, longitude: west + 1 },
          { latitude: 1, longitude: west },
        ],
      },
    ],
  });
  const alert = { ...flood, boundaries: [area(0), area(10)] };
  const { data } = draw(alert);
  expect(data.polygon.e?.geometry).toMatchObject({ type: 'MultiPolygon', coordinates: { length: 2 } });
  expect(getEventDistance(alert, [{ latitude: 0.2, longitude: 10.2 }])).toBe(0);
});
