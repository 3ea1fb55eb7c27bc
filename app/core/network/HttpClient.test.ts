import axios from 'axios';

import { type Echo, startEchoServer } from '../../../test/echoServer';
import { nothing, type Read } from '../utils/readers';
import { authorizationManager } from './authorizationManager';
import { HttpClient } from './HttpClient';
import type { HttpClientOptions } from './HttpClient.types';
import { dataOf, type Reply } from './judgeReply';

let server: Awaited<ReturnType<typeof startEchoServer>>;
let lines: string[];

beforeAll(async () => {
  server = await startEchoServer();
});
afterAll(() => server.stop());
beforeEach(async () => {
  lines = [];
  jest.spyOn(console, 'log').mockImplementation((line: string) => lines.push(line));
  await authorizationManager.clearAll();
});

const echo: Read<Echo> = (body) => body as Echo;
const signIn = () => authorizationManager.setToken('access_token', 'secret-access');
const client = (options?: HttpClientOptions) => new HttpClient(`${server.base}/base/`, options);

const sent: [string, () => Promise<Reply<Echo>>, Partial<Echo>][] = [
  [
    'a query of raw values',
    () =>
      client().get('/find', echo, { ids: [1, 2], text: 'a b&c=d/é', absent: undefined, area: { from: 1 } }),
    { method: 'GET', url: '/base/find?ids=1&ids=2&text=a%20b%26c%3Dd%2F%C3%A9&area[from]=1' },
  ],
  ['a path without a slash', () => client().get('find', echo), { method: 'GET', url: '/base/find' }],
  ['a path that has a query', () => client().get('/find?a=1', echo, { b: 2 }), { url: '/base/find?a=1&b=2' }],
  ['a whole address', () => client().get(`${server.base}/there`, echo), { url: '/there' }],
  ['a post without a body', () => client().post('/x', echo), { method: 'POST', body: '{}' }],
  ['a post', () => client().post('/x', echo, { a: [1] }), { method: 'POST', body: '{"a":[1]}' }],
  ['a put', () => client().put('/x', echo, { a: 1 }), { method: 'PUT', body: '{"a":1}' }],
  ['a patch', () => client().patch('/x', echo, { a: 1 }), { method: 'PATCH', body: '{"a":1}' }],
  [
    'a deletion with query and body',
    () => client().del('/x', echo, { a: 1 }, { b: 2 }),
    { method: 'DELETE', url: '/base/x?a=1', body: '{"b":2}' },
  ],
];
it.each(sent)('sends %s', async (_, send, data) => {
  expect(await send()).toMatchObject({ fate: 'taken', status: 200, data });
});

it('sends the headers of the client and of the request beside the common ones', async () => {
  const service = client({ headers: { 'Identity-Token': 'x' } });
  const reply = await service.post('/x', echo, {}, { headers: { 'X-VERSION': '3.0.0' } });
  expect(dataOf(reply)?.headers).toMatchObject({
    accept: 'application/json',
    'content-type': 'application/json',
    'identity-token': 'x',
    'x-version': '3.0.0',
  });
});

it("takes the person's identity to no other address", async () => {
  const headers = { 'Identity-Token': 'x' };
  expect(await client().get('/status/302', echo)).toMatchObject({ data: { url: '/callback?code=42' } });
  expect(await client({ headers }).get('/status/302', nothing)).toMatchObject({
    fate: 'refused',
    status: 302,
  });
});

describe('authorization', () => {
  const headersOf = async (options?: HttpClientOptions) =>
    dataOf(await client(options).get('/x/secret-part', echo, { key: 'secret-query' }))?.headers;

  beforeEach(async () => {
    await signIn();
    await authorizationManager.setToken('jwt', 'secret-jwt');
    await authorizationManager.setToken('RIVO_TOKEN', 'secret-rivo');
    await authorizationManager.setToken('RISK_LINE', 'secret-key');
  });

  it.each([
    [undefined, 'Bearer secret-access'],
    ['jwtToken', 'Bearer secret-jwt'],
    ['rivoToken', 'RivoTok1 secret-rivo'],
    ['riskLine', 'Bearer secret-key'],
  ] as const)('of kind %s', async (tokenType, authorization) => {
    expect(await headersOf({ tokenType })).toMatchObject({ authorization });
  });

  it('keeps everything of the person from outside services', async () => {
    const headers = await headersOf({ tokenType: 'none', headers: { Accept: 'text/html' } });
    expect(headers).not.toHaveProperty('authorization');
    expect(headers).toMatchObject({ accept: 'text/html' });
  });

  it.each(['none', undefined] as const)('has the phone keep nothing of a reply (%s)', async (tokenType) => {
    expect(await headersOf({ tokenType })).toMatchObject({ 'cache-control': 'no-store' });
  });

  it('sends no header when nobody is signed in', async () => {
    await authorizationManager.clearAll();
    expect(await headersOf({ tokenType: 'riskLine' })).not.toHaveProperty('authorization');
  });

  it('sends nothing without the token of its kind, and leaves no secret in the log', async () => {
    await headersOf();
    await client().get('/status/404', echo);
    await authorizationManager.removeToken('RIVO_TOKEN');
    expect(await headersOf({ tokenType: 'rivoToken' })).toBeUndefined();
    const told = lines.map((line) => line.replace(/^#\d+ /, ''));
    const failure = expect.stringMatching(/^res GET: Error: No bearer token available HttpClient\.ts:/);
    expect(told).toEqual(['req GET', 'res 200 GET', 'req GET', 'res 404 GET', failure]);
    expect(lines.join('\n')).not.toMatch(/secret|127\.0\.0\.1/);
  });
});

const answers: [string, string, object][] = [
  [
    'a success',
    '/a',
    {
      fate: 'taken',
      status: 200,
      data: { url: '/base/a' },
      address: expect.stringMatching(/\/base\/a$/),
    },
  ],
  ['a redirect', '/status/302', { address: expect.stringMatching(/\/callback\?code=42$/) }],
  ['a text', '/text', { fate: 'taken', data: 'plain text' }],
  ['a refusal', '/status/403', { fate: 'refused', status: 403, words: { method: 'GET' } }],
  ['a failure', '/status/500', { fate: 'unknown', status: 500 }],
  ["the page of a hotel's network", '/page', { fate: 'unknown' }],
  ['no reply', '/drop', { fate: 'unknown' }],
  ['silence', '/silence', { fate: 'unknown' }],
];
it.each(answers)('gives for %s what its callers can rely on', async (_, path, expected) => {
  const timeoutMs = path === '/silence' ? 200 : undefined;
  expect(await client({ timeoutMs }).get(path, echo)).toMatchObject(expected);
});

it('logs why a reply with a good status counts as none', async () => {
  await client().get('/page', echo);
  await client().get('/a', () => undefined);
  const told = lines.filter((line) => line.includes('unused')).map((line) => line.replace(/^#\d+ /, ''));
  expect(told).toEqual(['unused, a web page GET', 'unused, unreadable GET']);
});

it('signs nobody out at the word of a gateway', async () => {
  await signIn();
  const onUnauthorized = jest.fn();
  const [page, refusal] = ['/page/401', '/status/401'].map((path) =>
    client({ onUnauthorized }).get(path, nothing),
  );
  expect(await page).toEqual({ fate: 'unknown' });
  expect(onUnauthorized).not.toHaveBeenCalled();
  expect(await refusal).toMatchObject({ fate: 'refused', reason: 'signedOut' });
  expect(onUnauthorized).toHaveBeenCalledTimes(1);
});

it('takes a page from whoever answers with one', async () => {
  const reply = await client().request({ path: '/page', isForPage: true }, nothing);
  expect(reply).toMatchObject({ fate: 'taken', address: `${server.base}/base/page` });
});

it('hands nothing to the next person that somebody before them has asked for', async () => {
  await signIn();
  const late = client().get('/x', echo);
  await new Promise(setImmediate);
  await authorizationManager.clearAll();
  await authorizationManager.setToken('access_token', 'another');
  expect(await late).toEqual({ fate: 'unknown' });
});

it('knows what never left the phone', async () => {
  const post = (path: string) => client().post(path, nothing);
  expect(await post('/drop')).toEqual({ fate: 'unknown' });
  const noNetwork = axios.interceptors.request.use(() => Promise.reject(new Error('No network')));
  expect(await post('/x')).toEqual({ fate: 'unknown', hasStayed: true });
  // Nothing tells how far a request with an identity gets.
  const guarded = client({ headers: { 'Identity-Token': 'jwt' } });
  expect(await guarded.post('/x', nothing)).toEqual({ fate: 'unknown' });
  axios.interceptors.request.eject(noNetwork);
});
