/*
 * Asks the served geocoder, border search and position lookup over HTTP and compares the answers
 * with known places. The cases share one client; geocode hands back just the features, while
 * border searches read the first place of the answer. Position lookups need a sign-in first, whose
 * token goes along with the later requests.
 */
import { bearer, serveTests } from './testClient';

const places = '/services/Prod/places';

const client = serveTests();

/**
 * The text is one segment of the path, so its slashes and question marks must be encoded, or they
 * would end the segment.
 */
const geocode = async (text: string, language?: string) => {
  const path = `${places}/geocoding/v5/mapbox.places/${encodeURIComponent(text)}.json`;
  const { data } = await client.http.get(path, { params: { access_token: 'local', limit: 10, language } });
  return data.features as {
    place_name: string;
    place_type: string[];
    properties: { short_code?: string };
    context: { id: string; short_code?: string }[];
  }[];
};

it.each([
  ['fran', 'country', 'France', 'fr'],
  ['munich', 'place', 'Munich, Bavaria, Germany', 'de'],
  ['bavaria', 'region', 'Bavaria, Germany', 'de'],
  ['são paulo, braz', 'place', 'São Paulo, São Paulo, Brazil', 'br'],
  ['eiffel', 'poi', 'Eiffel Tower, 5 Avenue Anatole France, Paris, Île-de-France, France', 'fr'],
  ['28 state st', 'address', '28 State Street, Boston, Massachusetts 02109, United States', 'us'],
])('finds %s', async (text, kind, name, code) => {
  const [first] = await geocode(text);
  expect([first?.place_type, first?.place_name]).toEqual([[kind], name]);
  // A country carries its code in its own properties and has an empty context; the other kinds
  // have it in the context's country entry.
  const country = first?.context.find(({ id }) => id.includes('country'));
  expect(first?.properties.short_code ?? country?.short_code).toBe(code);
});

// The typed text needn't be in the language asked for: 'Wien, Österreich' with 'hu' gives
// Hungarian names, and 'fr-CA' gives French ones.
it.each([
  ['Frankreich', 'France', 'de', 'Frankreich'],
  ['münch', 'Munich, Bavaria, Germany', 'de', 'München, Deutschland'],
  ['Wien, Österreich', 'Vienna, Austria', 'hu', 'Bécs, Ausztria'],
  ['Mailand', 'Milan, Lombardy, Italy', 'fr-CA', 'Milan, Italie'],
  ['Londres', 'London, England, United Kingdom', 'es', 'Londres, Reino Unido'],
  ['Москва', 'Moscow, Russia', 'ru', 'Москва, Россия'],
  ['東京', 'Tokyo, Japan', 'ja', '東京, 日本'],
  ['القاهرة', 'Cairo, Egypt', 'ar', 'القاهرة, مصر'],
  ['lodz', 'Łódź, Łódź Voivodeship, Poland', 'pl', 'Łódź, Polska'],
])('finds %s, and names it in the language that is asked for', async (text, english, language, local) => {
  const names = await Promise.all([geocode(text), geocode(text, language)]);
  expect(names.map(([first]) => first?.place_name)).toEqual([english, local]);
});

it('finds nothing for an empty text, and takes signs of an address as text', async () => {
  expect(await geocode('')).toEqual([]);
  expect(await geocode('./control/requests?a=1#&')).toEqual([]);
});

it('gives real borders, once it has time', async () => {
  const params = { q: 'Paris, France', countrycodes: 'fr', polygon_geojson: 1, format: 'json', key: 'local' };
  const search = (change = {}) =>
    client.http.get(`${places}/v1/search`, { params: { ...params, ...change } });
  // Sets up two refusals for the search. The requests below run one after the other and use them
  // up, so the third gets the real answer.
  await client.http.post('/control/reply', { method: 'GET', path: '/v1/search', status: 429, times: 2 });
  expect([(await search()).status, (await search()).status]).toEqual([429, 429]);
  const [paris] = (await search()).data;
  expect(paris).toMatchObject({
    type: 'city',
    display_name: 'Paris, Île-de-France, France',
    address: { country_code: 'fr' },
    geojson: { type: 'MultiPolygon' },
  });
  // The box comes as texts. The box for a place without a border is 0.16 degrees wide and high and
  // would pass this range too, so the MultiPolygon above is what proves a real border.
  const [south, north, west, east] = paris.boundingbox.map(Number);
  expect([north - south, east - west].every((size) => size > 0.05 && size < 0.3)).toBe(true);
  expect((await search({ countrycodes: 'jp' })).status).toBe(404);
});

it.each([
  ['São Paulo, Brazil', 'br'],
  ['Lagos, Nigeria', 'ng'],
  ['Munich, Bavaria, Germany', 'de'],
  ['Rome, Lazio, Italy', 'it'],
  ['Mogadishu, Banaadir, Somalia', 'so'],
  ['Weilheim, Bavaria, Germany', 'de'],
])('outlines %s as a town', async (q, countrycodes) => {
  const params = { q, countrycodes, polygon_geojson: 1, key: 'local' };
  const [town] = (await client.http.get(`${places}/v1/search`, { params })).data;
  expect(town).toMatchObject({ type: 'city', geojson: { type: 'MultiPolygon' } });
  const [south, north, west, east] = town.boundingbox.map(Number);
  expect(Math.max(north - south, east - west)).toBeLessThan(1.2);
  // The position comes as texts, which the comparison with numbers turns into numbers.
  expect([town.lat > south, town.lat < north, town.lon > west, town.lon < east]).not.toContain(false);
});

it('knows the address of a position, on the right side of a border, and takes a check-in there', async () => {
  const [account] = await client.signIn({ address: 'ann@acme.test' });
  const phone = bearer(account?.access_token);
  const qarn = '/services/Prod/qarn/api';
  const reverse = async (place: string) =>
    (await client.http.get(`${qarn}/place/reverse/${place}`, phone)).data;
  // The two points are only about 0.02 degrees of longitude apart, yet lie in different countries.
  expect(await reverse('48.5805/7.7895')).toMatchObject({ city: 'Strasbourg', countryCode: 'FR' });
  expect(await reverse('48.5746/7.8120')).toMatchObject({ city: 'Kehl', countryCode: 'DE' });
  expect(await reverse('40/-40')).not.toHaveProperty('country');

  // The check-in takes its place_id from this lookup, so the lookup must come first. The end lies
  // one day ahead, 86400000 ms, because an end in the past is refused.
  const { place_id: placeId, street, streetNumber } = await reverse('59.9139/10.7522');
  const expiration = new Date(Date.now() + 86400000).toISOString();
  await client.http.post(`${qarn}/checkin/enable/place`, { placeId, expiration }, phone);
  const { addresses } = (await client.http.get(`${qarn}/profile`, phone)).data;
  expect(addresses).toEqual([
    expect.objectContaining({ address1: `${streetNumber} ${street}`, city: 'Oslo', isCheckInAddress: true }),
  ]);
});
