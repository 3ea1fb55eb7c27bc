import type { PlaceGeometry } from '../../risk-intelligence/types';
import type { Geometry, LocationSearchResult } from '../types';
import { mapCityGeometryToPolygon, mapGeometryToPolygon } from './mapGeometryToPolygon';

const shape = (edge: number) => ({
  coordinates: [
    [
      [0, 0],
      [edge, 0],
      [edge, edge],
      [0, 0],
    ],
  ] as [number, number][][],
});
const reported = { name: 'Polygon' as const, ...shape(1) };
const own: Geometry = { type: 'Polygon', ...shape(2) };
const country = (zoomLevel: number): LocationSearchResult => ({
  name: '',
  code: '',
  centerPoint: [10, 20],
  zoomLevel,
  geometry: own,
});
const place: PlaceGeometry = { code: 'fr', riskLevel: 'High', geometries: [reported] };
const searchData = { type: 'place', centerPoint: [5, 6] as [number, number], zoomLevel: 9 };

it.each([
  ['the reported outline', place, 4, shape(1), [10, 20], 4],
  ['the own outline without a reported one', { ...place, geometries: [] }, 2, shape(2), [10, 20], 2],
  ['the own outline of Gibraltar', { ...place, code: 'gi' }, 2, shape(2), [10, 20], 2],
  ['a city at its own place', { ...place, searchData }, 4, shape(1), [5, 6], 9],
])('shows %s', (_case, geometry, zoom, outline, centerPoint, zoomLevel) => {
  const { marker, polygon } = mapGeometryToPolygon(geometry, country(zoom));
  expect(marker.geometry?.coordinates).toEqual([10, 20]);
  expect(polygon).toMatchObject({ geometry: outline, properties: { severity: 'high', zoomLevel } });
  expect(polygon.properties?.centerPoint?.[0]).toBe(centerPoint[0]);
  expect(polygon.properties?.centerPoint?.[1]).toBeCloseTo(centerPoint[1] ?? NaN);
});

it('gives the border of a city without anything else', () => {
  expect(mapCityGeometryToPolygon(own)).toEqual({ marker: {}, polygon: { geometry: own } });
});
