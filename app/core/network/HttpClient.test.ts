import { authorizationManager } from './authorizationManager';
import { type Echo, startEchoServer } from './echoServer';
import { handleRequestWithoutAuthHeaderInterception } from './handleRequestInterception';
import { HttpClient } from './HttpClient';
import type { TokenKind } from './HttpClient.types';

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

const signIn = () => authorizationManager.setToken('access_token', 'secret-access');
const client = (tokenType?: TokenKind) => new HttpClient(`${server.base}/base/`, { tokenType });

const sent: [string, () => Promise<Echo>, Partial<Echo>][] = [
  [
    'a query of raw values',
    () => client().get('/find', { ids: [1, 2], text: 'a b&c=d/é', absent: undefined, area: { from: 1 } }),
    { method: 'GET', url: '/base/find?ids=1&ids=2&text=a%20b%26c%3Dd%2F%C3%A9&area[from]=1' },
  ],
  ['a path without a slash', () => client().get('find'), { url: '/base/find' }],
  ['a path alone', () => client().request('/find'), { method: 'GET', url: '/base/find' }],
  ['a path that has a query', () => client().get('/find?a=1', { b: 2 }), { url: '/base/find?a=1&b=2' }],
  ['a post without a body', () => client().post('/x'), { method: 'POST', body: '{}' }],
  ['a post', () => client().post('/x', { a: [1] }), { method: 'POST', body: '{"a":[1]}' }],
  ['a put', () => client().put('/x', { a: 1 }), { method: 'PUT', body: '{"a":1}' }],
  ['a patch', () => client().patch('/x', { a: 1 }), { method: 'PATCH', body: '{"a":1}' }],
  [
    'a deletion with query and body',
    () => client().del('/x', { a: 1 }, { b: 2 }),
    { method: 'DELETE', url: '/base/x?a=1', body: '{"b":2}' },
  ],
];
it.each(sent)('sends %s', async (_, send, expected) => {
  expect(await send()).toMatchObject(expected);
});

it('sends a whole address unchanged', async () => {
  const echo = await new HttpClient('http://elsewhere.invalid').get<Echo>(`${server.base}/there`);
  expect(echo.url).toBe('/there');
});

it('adds the headers of a request to those of the client', async () => {
  const { headers } = await client().post<Echo>('/x', {}, { headers: { 'X-VERSION': '3.0.0' } });
  expect(headers).toMatchObject({
    accept: 'application/json',
    'content-type': 'application/json',
    'x-version': '3.0.0',
  });
});

describe('authorization', () => {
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
  ] as const)('of kind %s', async (kind, expected) => {
    expect((await client(kind).get<Echo>('/x')).headers.authorization).toBe(expected);
  });

  it('sends nothing without the token of its kind', async () => {
    await authorizationManager.removeToken('RIVO_TOKEN');
    await expect(client('rivoToken').get('/x/secret-part')).rejects.toThrow(
      'No bearer token available calling:  /x/secret-part',
    );
    expect(lines.join()).not.toContain('req');
  });

  it('sends no header when nobody is signed in', async () => {
    await authorizationManager.clearAll();
    expect((await client('riskLine').get<Echo>('/x')).headers).not.toHaveProperty('authorization');
  });

  it('keeps tokens from outside services', async () => {
    const outside = new HttpClient(server.base, {
      headers: { Accept: 'text/html' },
      params: { requestInterceptor: handleRequestWithoutAuthHeaderInterception },
    });
    const { headers } = await outside.post<Echo>('/x', 'text');
    expect(headers).not.toHaveProperty('authorization');
    expect(headers.accept).toBe('text/html');
  });

  it('leaves no secret in the log', async () => {
    await client().get('/x/secret-part', { key: 'secret-query' });
    await client()
      .get('/status/404')
      .catch(() => undefined);
    await authorizationManager.removeToken('RIVO_TOKEN');
    await client('rivoToken')
      .get('/x/secret-part')
      .catch(() => undefined);
    expect(lines.join('\n')).toMatch(/#\d+ req GET\n#\d+ res 200\n#\d+ req GET\n#\d+ res 404/);
    expect(lines.join('\n')).not.toMatch(/secret|127\.0\.0\.1/);
  });
});

it('gives a text that is no JSON as it is', async () => {
  expect(await new HttpClient(server.base).get('/text')).toBe('plain text');
});

it.each([404, 500])('fails on status %d with the reply', async (status) => {
  await expect(client().get(`/status/${status}`)).rejects.toMatchObject({ response: { status } });
});

it('fails without a reply', async () => {
  await expect(new HttpClient(server.base).get('/drop')).rejects.toMatchObject({ response: undefined });
});

it('gives up when its time is over', async () => {
  const patient = new HttpClient(server.base, { timeoutMs: 50 });
  await expect(patient.get('/silence')).rejects.toMatchObject({ response: undefined });
});

it('hands nothing to the next person that somebody before them has asked for', async () => {
  await signIn();
  const late = client().get('/x');
  await new Promise(setImmediate);
  await authorizationManager.clearAll();
  await authorizationManager.setToken('access_token', 'another');
  await expect(late).rejects.toMatchObject({ response: undefined });
});
