import { getSearchString } from '../../core/places/getSearchString';
import type { OutlinedPlace } from '../api/LocationIqApiService';
import { getGeoDataBasedOnMaping, getPlaceType, getZoomLevel } from './locationIqHelpers';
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
    boundingbox: [],
    address: { country_code: 'fr' },
    geojson: { type: 'Polygon', coordinates: [] },
  };
  const others: OutlinedPlace[] = [
    { ...place, geojson: { type: 'Point', coordinates: [] } },
    { ...place, type: 'river' },
    { ...place, display_name: 'Lyon, France' },
    { ...place, address: { country_code: 'us' } },
    // The state around a city of the same name.
    { ...place, type: 'administrative', address: { country_code: 'fr', state: 'Paris' } },
  ];
  const paris = { name: 'Paris, Île-de-France, France', code: 'fr', type: 'place' };
  expect(getGeoDataBasedOnMaping([...others, place], paris)).toBe(place);
  expect(getGeoDataBasedOnMaping(others, paris)).toBeUndefined();
  const region = { ...paris, type: 'region' };
  expect(getGeoDataBasedOnMaping([place, ...others], region)).toBe(others.at(-1));
  expect(getGeoDataBasedOnMaping([place], region)).toBe(place);
});

it.each([
  ['Africa', 'fr', ['A', 'fr', 'ica']],
  ['Cocos (Keeling) Islands', '(k', ['Cocos ', '(K', 'eeling) Islands']],
  ['Africa', '', ['Africa', '', '']],
  ['İstanbul', 'bul', ['İstan', 'bul', '']],
])('marks in "%s" what "%s" has found', (name, text, runs) => expect(splitAtMatch(name, text)).toEqual(runs));
