import { createCipheriv, createHash, randomBytes } from 'node:crypto';

import { bearer, serveTests } from './testClient';

interface Socket {
  on(event: 'message' | 'close', listener: (content: unknown) => void): void;
  send(text: string): void;
  close(): void;
}
// React Native puts its own web socket in this module's place.
const WebSocket = jest.requireActual<new (url: string) => Socket>('ws');

const risk = '/services/Prod/riskintelligence';

const client = serveTests();
/** Sam's sign-in, his headers for the two kinds of requests, and his account here. */
let jwt: string;
let person: ReturnType<typeof bearer>;
let rivo: ReturnType<typeof bearer>;
let account: { id: string; account_id: string; default_filter: { id: string } };

beforeEach(async () => {
  await client.http.post('/control/reset');
  jwt = await client.signInAtConsole('sam', 'acme');
  person = bearer(jwt);
  const { data } = await client.http.get(`${risk}/beacon/3/authenticated`, person);
  account = data;
  rivo = { headers: { Authorization: `RivoTok1 ${data.token}` } };
});

const read = async (path: string, headers = rivo) => (await client.http.get(risk + path, headers)).data;

const tellLocation = async (latitude: number, longitude: number): Promise<void> => {
  const { content_key } = await read(`/entities/v1/users/${account.id}/registrations`);
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', createHash('sha256').update(content_key).digest(), nonce);
  const text = cipher.update(JSON.stringify({ t: latitude, n: longitude }));
  const sealed = Buffer.concat([nonce, text, cipher.final(), cipher.getAuthTag()]).toString('base64');
  const report = { created_on: 1797000000, ghosted: -1, location_enc: sealed };
  await client.http.post(`${risk}/beacon/1/locations/${account.id}`, report, rivo);
};

describe('the sockets', () => {
  interface Address {
    filterId?: string;
    accountId?: string;
    path?: string;
  }
  const listen = ({ filterId, accountId, path }: Address = {}) => {
    const filter = filterId ?? account.default_filter.id;
    const events = `realtime_filters/${filter}/events?account_id=${accountId ?? account.account_id}`;
    const socket = new WebSocket(`ws://127.0.0.1:${client.port}${risk}/beacon/3/${path ?? events}`);
    const frames: Record<string, unknown>[] = [];
    let wake = () => {};
    socket.on('message', (text) => {
      frames.push(JSON.parse(String(text)));
      wake();
    });
    const next = async () => {
      while (!frames.length) await new Promise<void>((resolve) => (wake = resolve));
      return frames.shift();
    };
    const answer = (token: string) => socket.send(JSON.stringify({ authorization: `Bearer ${token}` }));
    return { next, answer, close: () => socket.close() };
  };
  const show = (events: object[]) =>
    client.http.post('/control/data', { collection: 'riskEvents', value: events });

  it('asks who is there, gives all events, then each change', async () => {
    await show([
      { id: 'a', title: 'March' },
      { id: 'b', title: 'Fire', latitude: 48.8, longitude: 2.3 },
    ]);
    const socket = listen();
    expect(await socket.next()).toEqual({ authorization: 'handshake' });
    socket.answer(jwt);
    expect(await socket.next()).toMatchObject({
      action: 'refresh',
      events: [{ id: 'a' }, { id: 'b', location: { lat: 48.8, lon: 2.3 } }],
    });
    await show([
      { id: 'b', title: 'Fire is out' },
      { id: 'c', title: 'Flood' },
    ]);
    expect([await socket.next(), await socket.next(), await socket.next()]).toMatchObject([
      { action: 'delete', event: { id: 'a' } },
      { action: 'update', event: { id: 'b', title: 'Fire is out' } },
      { action: 'create', event: { id: 'c' } },
    ]);
    await client.http.post('/control/frames', { frames: [{ authorization: 'renew' }, { action: 'ping' }] });
    expect(await socket.next()).toEqual({ authorization: 'renew' });
    socket.answer('grown old');
    expect([await socket.next(), await socket.next()]).toEqual([
      { action: 'ping' },
      { action: 'error', code: 401 },
    ]);
    socket.close();
  });

  it('tells of colleagues and their positions, of what is urgent, and of the filters', async () => {
    await show([{ id: 'a', title: 'Fire', severity: 'extreme' }]);
    const { id, account_id } = account;
    const follow = async (path: string) => {
      const socket = listen({ path });
      await socket.next();
      socket.answer(jwt);
      return { ...socket, first: await socket.next() };
    };
    const colleagues = await follow(`users/${id}/${account_id}?mode=all&account_id=${account_id}`);
    expect(colleagues.first).toMatchObject({
      action: 'refresh',
      users: expect.arrayContaining([{ id, name: 'Sam Ortiz', panicked: 0 }]),
    });
    const alerts = await follow('alerts');
    expect(alerts.first).toMatchObject({
      events: [{ id: 'a' }],
      checkins: [{ request_checkin: 1 }],
      panic: [],
    });
    const filters = await follow(`accounts/${account_id}/realtime_filters`);
    expect(filters.first).toMatchObject({ realtime_filters: [{ id: account.default_filter.id }] });

    await tellLocation(51.5, -0.1);
    await client.http.put(`${risk}/beacon/1/users/_myself`, { panicked: '1' }, rivo);
    const user = { id, name: 'Sam Ortiz', panicked: 1, location: { lat: 51.5, lon: -0.1 } };
    expect(await colleagues.next()).toEqual({ action: 'update', user });
    expect(await alerts.next()).toMatchObject({ action: 'refresh', panic: [user] });
    [colleagues, alerts, filters].forEach(({ close }) => close());
  });

  it.each([
    ['a token that nobody has', {}, 'none', 401],
    ['another account', { accountId: 'ri-farovia' }, '', 403],
    ['another filter', { filterId: 'filter-farovia' }, '', 404],
  ])('refuses %s', async (_case, address, token, code) => {
    const socket = listen(address);
    await socket.next();
    socket.answer(token || jwt);
    expect(await socket.next()).toEqual({ action: 'error', code });
    socket.close();
  });
});

it('lists events around the phone, with their distance, as soon as it knows where that is', async () => {
  const events = [
    { id: 'near', title: 'Near', latitude: 51.6, longitude: -0.1, severity: 'high' },
    { id: 'far', title: 'Far', latitude: 48.85, longitude: 2.35 },
  ];
  await client.http.post('/control/data', { collection: 'riskEvents', value: events });
  const layers = (await read('/beacon/1/layers')).map(({ id }: { id: string }) => id).join('%2C');
  const list = async (radius: number) =>
    (await read(`/beacon/1/feed?layers=${layers}&expand=1&radius=${radius}`)).map(
      ({ object }: { object: { id3: string; distance?: string } }) => [object.id3, object.distance],
    );
  expect(await list(50)).toEqual([
    ['near', undefined],
    ['far', undefined],
  ]);
  await tellLocation(51.5, -0.1);
  expect(await list(50)).toEqual([['near', '11']]);
  expect(await list(400)).toEqual([
    ['near', '11'],
    ['far', '342'],
  ]);
  // What is urgent and this near stands among the messages, too.
  const alerts = await read(`/beacon/1/feed?alerts=1&layers=${account.default_filter.id}&expand=0`);
  const [{ object: report }] = alerts.filter(({ type }: { type: string }) => type === 'report');
  expect(await read(`/beacon/1/reports/${report.id}`)).toMatchObject({ id3: 'near', title: 'Near' });
  expect(await read('/beacon/3/events/near', person)).toMatchObject({ id: 'near', location: { lat: 51.6 } });
});

it('shows one SOS for each call, with the newest place, until the person is safe', async () => {
  const [session] = await client.signIn({ address: 'sam@acme.test' });
  const headers = { Host: 'acme.console.alerts.localhost', ...person.headers };
  const listCalls = async () => (await client.http.get('/console/api/alerts', { headers })).data.sosMessages;
  const callForHelp = (latitude: number) =>
    client.http.post(
      '/services/Prod/incident/api/sos',
      { latitude, longitude: 2.5 },
      bearer(session?.access_token),
    );
  // The middle of the country, then the street.
  await callForHelp(47.3);
  await callForHelp(48.9);
  expect(await listCalls()).toEqual([expect.objectContaining({ name: 'Sam Ortiz', latitude: 48.9 })]);
  await client.http.put(`${risk}/beacon/1/users/_myself?ci=1`, undefined, rivo);
  expect(await listCalls()).toEqual([]);
  await client.http.put(`${risk}/beacon/1/users/_myself`, { panicked: '1' }, rivo);
  expect(await listCalls()).toHaveLength(1);
});

it('keeps a panic until the person is safe, and tells the contacts and the console', async () => {
  const myself = `${risk}/beacon/1/users/_myself`;
  const headers = { Host: 'acme.console.alerts.localhost', ...person.headers };
  const listNews = async () => (await client.http.get('/console/api/alerts', { headers })).data;
  const listCalls = async () => (await listNews()).sosMessages;
  expect(await read('/beacon/1/users/_myself')).toMatchObject({ panicked: 0, checkin_requested: 1 });
  await client.http.put(myself, { panicked: '1' }, rivo);
  const [contact] = await read('/beacon/1/contacts');
  const emergency = `${risk}/beacon/1/emergencies/`;
  await client.http.post(emergency + encodeURIComponent(contact.phone), undefined, rivo);
  expect((await client.http.post(`${emergency}123`, undefined, rivo)).status).toBe(404);
  expect(await read('/beacon/1/users/_myself')).toMatchObject({ panicked: 1, checkin_requested: 0 });
  expect(await read('/beacon/1/contacts')).toEqual([
    { ...contact, alerted_on: expect.any(Number) },
    expect.objectContaining({ alerted_on: null }),
  ]);
  const call = { name: 'Sam Ortiz', automatic: false };
  expect(await listCalls()).toEqual([expect.objectContaining(call)]);
  // The place follows, and the console, which waits for news, has it at once.
  const before = (await listNews()).revision;
  await tellLocation(51.5, -0.1);
  expect(await listNews()).toMatchObject({ revision: before + 1, sosMessages: [{ latitude: 51.5 }] });
  await client.http.put(`${myself}?ci=1`, undefined, rivo);
  expect(await listCalls()).toEqual([]);
  expect(await read('/beacon/1/users/_myself')).toMatchObject({ panicked: 0, checkin_requested: 0 });
});

describe('reports', () => {
  const report = (path: string) => read(`/risk-reports/v1${path}`);

  it('differ from country to country', async () => {
    const [japan, haiti] = [await report('/countries/JPN'), await report('/countries/HTI')];
    expect([japan, haiti]).toMatchObject([
      { country_code: 'JP', risk_level: 'Moderate', geometries: [{ name: 'MultiPolygon' }] },
      { country_code: 'HT', risk_level: 'Extreme' },
    ]);
    const textsOf = ({ chapters }: { chapters: { sections: { text: string }[] }[] }) =>
      chapters.flatMap(({ sections }) => sections.map(({ text }) => text));
    expect(textsOf(japan)).toHaveLength(15);
    expect(textsOf(japan).filter((text) => textsOf(haiti).includes(text))).toEqual([]);
    expect(JSON.stringify(japan)).toContain('Tokyo');
    expect((await client.http.get(`${risk}/risk-reports/v1/countries/XXX`, person)).status).toBe(404);
  });

  it('find a city by its code or by a place in it', async () => {
    const paris = await report('/countries/FRA/cities/PAR');
    expect(paris).toMatchObject({ name: 'Paris', country: 'fr', health: expect.stringContaining('Paris') });
    expect(await report('/cities?lat=48.86&lon=2.34')).toEqual(paris);
    expect(await report('/countries/DEU/cities/PAR')).toMatchObject({ statusCode: 404 });
    expect(await report('/cities?lat=40&lon=-40')).toMatchObject({ statusCode: 404 });
  });

  it('count cases where anybody counts', async () => {
    expect(await report('/countries/DEU/covid-19')).toMatchObject({
      cases: { confirmed: expect.any(Number) },
      regions: [{}, {}, {}],
    });
    expect(await report('/countries/FLK/covid-19')).toMatchObject({ statusCode: 404 });
    expect(await report('/countries/TUV/covid-19')).toMatchObject({
      cases: { confirmed: null },
      regions: [],
    });
    expect(await report('/countries/PCN/covid-19')).toEqual({});
  });

  it('list what happened in a country lately', async () => {
    const list = (name: string, days: number) =>
      read(
        `/beacon/3/reports/recent_alerts?country=${encodeURIComponent(name)}&previous_days=${days}`,
        person,
      );
    const french = await list('FRANCE', 7);
    expect(french.length).toBeGreaterThan(20);
    expect(french[0].alert_subject).toMatch(/^(Paris|Lyon|Marseille), France: [^:]+$/);
    expect((await list('FRANCE', 30)).length).toBeGreaterThan(french.length);
    expect((await list("CÔTE D'IVOIRE", 30))[0].location_explanation).toMatch(/, Côte d'Ivoire$/);
  });
});

it('has the trips that touch a time', async () => {
  const now = Math.floor(Date.now() / 1000);
  const trips = await read(
    `/beacon/1/accounts/${account.account_id}/itineraries?time_start=${now}&time_end=${now + 30 * 86400}`,
  );
  const [visit] = trips.filter(({ flights }: { flights: object[] }) => flights.length);
  expect(visit.flights[0].itinerary_id).toBe(visit.id);
  expect(visit.bounds).toEqual({ e: 2.5479, n: 51.5129, s: 42.3656, w: -71.0096 });
  expect(await read(`/beacon/3/itineraries/${visit.id}`)).toEqual(visit);
  expect(await read('/beacon/1/accounts/ri-farovia/itineraries')).toMatchObject({ statusCode: 403 });
});

it('has the buildings of one’s own organisation', async () => {
  const [first, second] = await read('/beacon/3/facilities/all', person);
  expect([first.name, second.name]).toEqual(['Acme headquarters', 'Acme London']);
  expect(await read(`/beacon/3/facilities/${first.id}`, person)).toMatchObject({
    ...first,
    phone: '+15550100160',
  });
  expect(await read('/beacon/3/facilities/farovia-lisbon', person)).toMatchObject({ statusCode: 404 });
});

it('takes a new contact and the number of a new phone', async () => {
  const body = { name: 'Nora', phone: '+15550100170', contact_type: 'emergency' };
  await client.http.post(`${risk}/beacon/1/users/${account.id}/contacts`, body, rivo);
  expect(await read('/beacon/1/contacts')).toContainEqual(expect.objectContaining(body));
  expect(await read('/beacon/1/registrations/123456')).toEqual({
    user_id: account.id,
    account_id: account.account_id,
  });
  expect(await read('/beacon/1/registrations/1')).toMatchObject({ statusCode: 404 });
});

it('sorts what the data provider has by countries, categories and levels', async () => {
  const customer = { headers: { Authorization: 'Bearer local', 'x-company-key': 'local' } };
  const ask = async (path: string, config: object = customer) =>
    (await client.http.get(`/services/Prod/riskline${path}`, config)).data;
  const collections = '/v2/client-docs/collections';
  const { countries } = await ask(`${collections}/countries`);
  expect(countries).toContainEqual({ id: 'JPN', code: 'JP', name: 'Japan', risk_level: 'Moderate' });
  expect((await ask(`${collections}/categories`)).categories).toHaveLength(5);
  expect((await ask(`${collections}/risk-levels`, person)).risk_levels).toContainEqual({
    id: 5,
    name: 'Extreme',
  });
  expect(await ask('/v2-data/countries/jp/report')).toMatchObject({ country_name: 'Japan' });
  expect(await ask('/v2/covid-countries?country_codes=de,fr')).toMatchObject([
    { name: 'Germany' },
    { name: 'France' },
  ]);
  expect(await ask(`${collections}/countries`, {})).toMatchObject({ statusCode: 401 });
});
