import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { StorageKeys } from '../../core/config/StorageKeys';
import { developerToggles } from '../../core/store/featuresReducer';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import type { LocationSearchResult } from '../types';
import {
  filterCountryNames,
  getPlaces,
  loadRecentSearchesFromAsync,
  selectItemHandler,
  updateRecentSearches,
} from './locationSearchService';

let app: App;
beforeEach(async () => {
  app = await startApp();
});

const search = () => app.getState().locationSearchReducer;
const found = () => search().filteredCountries.map(({ name }) => name);

const findPlace = async (text: string, wanted: string): Promise<LocationSearchResult> => {
  await app.dispatch(getPlaces(text));
  const place = search().filteredCountries.find(({ name }) => name.startsWith(wanted));
  if (!place) throw new Error(`Found ${found().join('; ')}`);
  return place;
};

it('lists countries by their names, in the order of the table', async () => {
  await app.dispatch(filterCountryNames('GUINEA'));
  expect(found()).toEqual(['Equatorial Guinea', 'Guinea', 'Guinea-Bissau', 'Papua New Guinea']);
  await app.dispatch(filterCountryNames(''));
  expect(found().length).toBeGreaterThan(230);
});

it('never lets an older answer replace a newer one', async () => {
  await app.reply({ method: 'GET', path: 'mapbox.places/Par.json', delayMs: 300 });
  const slow = app.dispatch(getPlaces('Par'));
  await app.dispatch(getPlaces('Berlin'));
  await slow;
  expect(found()[0]).toMatch(/^Berlin/);
});

it('asks a busy geocoder again, sends it nothing of the person, and says when it gives up', async () => {
  await app.reply({ method: 'GET', path: 'mapbox.places/Berlin.json', status: 429 });
  expect(await app.dispatch(getPlaces('Berlin'))).toBe(true);
  const requests = await app.requests('mapbox.places');
  expect(requests).toHaveLength(2);
  expect(requests[0]?.headers).not.toHaveProperty('authorization');

  await app.reply({ method: 'GET', path: 'mapbox.places/Rome.json', drop: true });
  expect(await app.dispatch(getPlaces('Rome'))).toBe(false);
  expect(found()[0]).toMatch(/^Berlin/);
});

it('lists the places that make sense, and none for an answer without any', async () => {
  const path = 'mapbox.places/Rome.json';
  const rome = {
    place_name: 'Rome, Italy',
    center: [12.5, 41.9],
    context: [{ id: 'country.1', short_code: 'it' }],
  };
  const features = [null, {}, { ...rome, place_name: null }, { ...rome, center: 'here' }, rome];
  await app.reply({ method: 'GET', path, body: { features } });
  expect(await app.dispatch(getPlaces('Rome'))).toBe(true);
  expect(found()).toEqual(['Rome, Italy']);
  await app.reply({ method: 'GET', path, status: 204 });
  expect(await app.dispatch(getPlaces('Rome'))).toBe(true);
  expect(found()).toEqual([]);
});

it('keeps the last three places, the newest first, also over a restart and with a damaged entry', async () => {
  const place = (name: string): LocationSearchResult => ({
    name,
    code: 'fr',
    centerPoint: [0, 0],
    zoomLevel: 1,
  });
  for (const name of ['A', 'B', 'C', 'B', 'D']) await app.dispatch(updateRecentSearches(place(name)));
  const names = () => search().recentSearches.map(({ name }) => name);
  expect(names()).toEqual(['D', 'B', 'C']);
  app = await startApp();
  expect(names()).toEqual([]);
  await app.dispatch(loadRecentSearchesFromAsync());
  expect(names()).toEqual(['D', 'B', 'C']);
  await keyValueStorage.set(StorageKeys.RECENT_SEARCHES, '[{"name":');
  await app.dispatch(loadRecentSearchesFromAsync());
  expect(names()).toEqual(['D', 'B', 'C']);
});

describe('a picked place', () => {
  beforeEach(async () => {
    app = await startApp({ person: 'sam' });
    await app.dispatch(getProfileRI());
  });
  const drawn = () => app.getState().mapReducer.polygonData.polygon.countryPolygon;
  const selected = () => app.getState().mapReducer.eventDetails;

  it.each([
    ['a country in the frame of the table', 'France', 'France', [2.21, 46.23], 3.8],
    ['a building with a pin', 'Empire State Building', 'Empire State Building', [-73.99, 40.75], 15],
    ['a city in its own frame', 'Berlin', 'Berlin', [13.4, 52.5], 8.1],
  ])('shows %s', async (_case, text, wanted, center, zoom) => {
    await app.dispatch(selectItemHandler(await findPlace(text, wanted)));
    expect(selected()?.id).toBe('countryPolygon');
    expect(selected()?.centerPoint?.[0]).toBeCloseTo(center[0] ?? NaN, 0);
    expect(selected()?.centerPoint?.[1]).toBeCloseTo(center[1] ?? NaN, 0);
    expect(selected()?.zoomLevel).toBeCloseTo(zoom, 0);
    expect(app.getState().riskLineReducer.isloading).toBe(false);
  });

  it('is the whole country for an address', async () => {
    const address = { name: 'Rue Cler 5', code: 'fr', centerPoint: [2.3, 48.8] as [number, number] };
    await app.dispatch(selectItemHandler({ ...address, zoomLevel: 1, type: '' }));
    expect(selected()?.zoomLevel).toBe(3.8);
    expect(drawn()?.geometry?.type).toBe('MultiPolygon');
  });

  it('is not replaced by the outline of an earlier one', async () => {
    const [france, berlin] = [await findPlace('France', 'France'), await findPlace('Berlin', 'Berlin')];
    await app.reply({ method: 'GET', path: '/countries/FRA', delayMs: 400 });
    const slow = app.dispatch(selectItemHandler(france));
    await app.dispatch(selectItemHandler(berlin));
    const [outline, selection] = [drawn()?.geometry, selected()];
    await slow;
    expect(drawn()?.geometry).toEqual(outline);
    expect(selected()).toBe(selection);
  });

  it('is shown without its outline when none can be had', async () => {
    const france = await findPlace('France', 'France');
    await app.dispatch(selectItemHandler(await findPlace('Berlin', 'Berlin')));
    await app.reply({ method: 'GET', path: '/countries/FRA', drop: true });
    await app.dispatch(selectItemHandler(france));
    expect(drawn()).toBeUndefined();
    expect(selected()).toMatchObject({ zoomLevel: 3.8 });
  });

  it('is where the map goes while its outline is still on the way', async () => {
    const mali = await findPlace('Mali', 'Mali');
    await app.reply({ method: 'GET', path: '/countries/MLI', delayMs: 3000 });
    const pick = app.dispatch(selectItemHandler(mali));
    await waitFor(() => expect(selected()).toMatchObject({ zoomLevel: 3.7 }), { timeout: 2500 });
    expect(drawn()).toBeUndefined();
    await pick;
    expect(drawn()?.geometry).toBeDefined();
  });
});

it('shows testers who want made-up data the same place, and asks nobody for its outline', async () => {
  app.dispatch(developerToggles.toggleUseMockedData(true));
  await app.dispatch(
    selectItemHandler({
      name: 'Berlin, Germany',
      code: 'de',
      centerPoint: [13.4, 52.5],
      zoomLevel: 1,
      type: 'place',
    }),
  );
  const { selectedCountry, geometries } = app.getState().riskLineReducer;
  expect(selectedCountry?.name).toBe('Sample city');
  expect(geometries.polygon).toMatchObject({ countryPolygon: { properties: { zoomLevel: 10 } } });
  expect(await app.requests('/v1/search')).toEqual([]);
});
