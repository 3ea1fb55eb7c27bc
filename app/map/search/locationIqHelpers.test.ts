import { getSearchString } from '../../core/places/getSearchString';
import type { LngLat } from '../../core/utils/geodesy';
import type { OutlinedPlace } from '../api/LocationIqApiService';
import {
  createCityGeometricData,
  getGeoDataBasedOnMaping,
  getPlaceType,
  getZoomLevel,
} from './locationIqHelpers';
import { splitAtMatch } from './splitAtMatch';

it.each([
  [['region', 'place'], 'place'],
  [['address'], ''],
  [[], ''],
])('takes a place of the kinds %j for "%s"', (kinds, type) => expect(getPlaceType(kinds)).toBe(type));

it.each([
  ['Paris, Île-de-France, France', 'Paris, France'],
  ['New York, New York, United States', 'New, United States'],
  ['Berlin', 'Berlin'],
  ['Rio de Janeiro', 'Rio,Rio de Janeiro'],
])('looks for "%s", then for "%s"', (name, second) =>
  expect([getSearchString(name, 0), getSearchString(name, 1)]).toEqual([name, second]),
);

it.each([
  [[48.8, 48.9, 2.2, 2.5], 9.2288],
  [[0, 360 / 2 ** 20, 0, 0], 19],
  [[5, 5, 5, 5], 20],
  [['-90', '90', '-180', '180'], 0],
])('looks at the box %j with zoom %d', (box, zoom) => expect(getZoomLevel(box)).toBeCloseTo(zoom, 4));

it('takes the first answer that has a border, the name, the country and the kind', () => {
  const place: OutlinedPlace = {
    type: 'city',
    display_name: 'Paris, France',
    lat: '0',
    lon: '0',
    boundingbox: ['48', '49', '2', '3'],
    address: { country_code: 'fr' },
    geojson: { type: 'Polygon', coordinates: [] },
  };
  const others: OutlinedPlace[] = [
    { ...place, geojson: { type: 'Point', coordinates: [] } },
    { ...place, type: 'river' },
    { ...place, display_name: 'Lyon, France' },
    { ...place, address: { country_code: 'us' } },
    // Another town of that name.
    { ...place, boundingbox: ['43', '44', '5', '6'] },
    // The state around a city of the same name.
    { ...place, type: 'administrative', address: { country_code: 'fr', state: 'Paris' } },
  ];
  const centerPoint: LngLat = [2.35, 48.86];
  const paris = { name: 'Paris, Île-de-France, France', code: 'fr', type: 'place', centerPoint };
  expect(getGeoDataBasedOnMaping([...others, place], paris)).toBe(place);
  expect(getGeoDataBasedOnMaping(others, paris)).toBeUndefined();
  const region = { ...paris, type: 'region' };
  expect(getGeoDataBasedOnMaping([place, ...others], region)).toBe(others.at(-1));
  expect(getGeoDataBasedOnMaping([place], region)).toBe(place);
});

it('shows the whole of a region on both sides of the date line', () => {
  const ring = (west: number, east: number) => [
    [
      [west, 51],
      [east, 51],
      [east, 71],
      [west, 51],
    ],
  ];
  const alaska: OutlinedPlace = {
    type: 'administrative',
    display_name: 'Alaska, United States',
    lat: '64',
    lon: '-152',
    boundingbox: ['51', '71', '-180', '180'],
    geojson: { type: 'MultiPolygon', coordinates: [ring(-180, -130), ring(172, 180)] },
  };
  const picked = {
    name: 'Alaska',
    code: 'us',
    type: 'region',
    centerPoint: [-152, 64] as LngLat,
    zoomLevel: 3,
  };
  expect(createCityGeometricData(alaska, picked).searchData?.zoomLevel).toBeCloseTo(1.63, 1);
});

it.each([
  ['Africa', 'fr', ['A', 'fr', 'ica']],
  ['Cocos (Keeling) Islands', '(k', ['Cocos ', '(K', 'eeling) Islands']],
  ['Africa', '', ['Africa', '', '']],
  ['İstanbul', 'bul', ['İstan', 'bul', '']],
])('marks in "%s" what "%s" has found', (name, text, runs) => expect(splitAtMatch(name, text)).toEqual(runs));
