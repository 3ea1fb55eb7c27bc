import { setTimeout as wait } from 'node:timers/promises';

import { bearer, serveTests } from './testClient';

const path = '/services/Prod/namespace/api/v2/Authority/acme';

const client = serveTests();
beforeEach(() => client.http.post('/control/reset'));

const prepare = (reply: object) =>
  client.http.post('/control/reply', { method: 'GET', path: '/Authority/*', ...reply });
const outcome = () =>
  client.http.get(path).then(
    ({ status, data }) => [status, data],
    (error) => (error.response ? 'reply' : 'no reply'),
  );

it('gives prepared replies as often as ordered, in order', async () => {
  await prepare({ status: 500, body: { why: 'test' }, times: 2 });
  await prepare({ drop: true });
  await client.http.post('/control/reply', { method: 'POST', path: '/Authority/acme', status: 401 });
  const refused = [500, { why: 'test' }];
  expect([await outcome(), await outcome(), await outcome()]).toEqual([refused, refused, 'no reply']);
  expect(await outcome()).toEqual([200, { workspace: 'acme' }]);
});

it.each([
  [{ isDone: true, status: 202 }, 202, { success: true }],
  [{ isDone: true, status: 204 }, 204, ''],
  [{ isDone: true, status: 502, body: '<html>Bad gateway</html>' }, 502, '<html>Bad gateway</html>'],
  [{ isDone: true, body: '' }, 200, ''],
  [{ isDone: true, body: null }, 200, null],
  [{ without: 'success' }, 200, {}],
])('does the work and answers otherwise: %j', async (wanted, status, data) => {
  const session = bearer((await client.signIn({ address: 'ann@acme.test' }))[0]?.access_token);
  const api = '/services/Prod/qarn/api/notifications';
  await client.http.post('/control/reply', { method: 'PUT', path: '/A7/read', ...wanted });
  expect(await client.http.put(`${api}/A7/read`, {}, session)).toMatchObject({ status, data });
  expect((await client.http.get(`${api}/visible`, session)).data[0]).toMatchObject({ id: 'A7', read: true });
});

it('delays the true reply', async () => {
  await prepare({ delayMs: 200 });
  const begun = Date.now();
  expect(await outcome()).toEqual([200, { workspace: 'acme' }]);
  expect(Date.now() - begun).toBeGreaterThanOrEqual(195);
});

it('holds a reply back until its order is taken back', async () => {
  await prepare({ delayMs: 600_000 });
  const reply = outcome();
  expect(await Promise.race([reply, wait(100)])).toBeUndefined();
  await prepare({ times: 0 });
  expect(await reply).toEqual([200, { workspace: 'acme' }]);
});

it('records requests to services, and nothing else, until the reset', async () => {
  await client.http.get(`${path}?a=1%262`, { headers: { Authorization: 'Bearer x' } });
  await client.http.post('/services/ProdEU/qarn/api/invitationcode/verify', '"TRAVEL2"', {
    headers: { 'Content-Type': 'application/json' },
  });
  const record = {
    environment: 'Prod',
    group: 'namespace',
    path: '/api/v2/Authority/acme',
    query: { a: '1&2' },
  };
  expect((await client.http.get('/control/requests')).data).toEqual([
    expect.objectContaining({ ...record, headers: expect.objectContaining({ authorization: 'Bearer x' }) }),
    expect.objectContaining({ method: 'POST', environment: 'ProdEU', body: 'TRAVEL2', status: 200 }),
  ]);
  await client.http.post('/control/reset');
  expect((await client.http.get('/control/requests')).data).toEqual([]);
});

const own = 'halvern.phone.alerts.localhost:4000';

it.each([
  [{}, 200],
  [{ Host: own, Origin: `http://${own}` }, 200],
  [{ Host: 'localhost:4000', Origin: 'http://localhost:8081' }, 200],
  [{ Origin: 'https://elsewhere.test' }, 403],
  [{ Origin: 'null' }, 403],
  // A name that somebody else has given to this machine's address.
  [{ Host: 'elsewhere.test:4000' }, 403],
  [{ Host: 'alerts.localhost.elsewhere.test' }, 403],
])('lets a request with %j pull levers and take messages: %i', async (headers, status) => {
  expect((await client.http.post('/control/reset', {}, { headers })).status).toBe(status);
  // Without a socket to open, a phone that may come in finds nothing there.
  expect((await client.http.get('/push', { headers })).status).toBe(status === 200 ? 404 : status);
});

it.each([
  ['/control/push', undefined],
  ['/control/data', '{"collection":'],
  ['/services/Prod/incident/api/sos', { latitude: null, longitude: 1 }],
  ['/services/Prod/qarn/api/notifications/hide', 'A1'],
  ['/services/Prod/identity/api/v1/Authenticate', []],
])('refuses a malformed body for %s', async (address, body) => {
  const headers = { 'Content-Type': 'application/json' };
  expect((await client.http.post(address, body, { headers })).status).toBe(400);
});
