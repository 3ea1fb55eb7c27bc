import { joinFeatures } from '../../start/joinFeatures';
import { globalBaseUrls } from '../config/HostUrl';
import { fillPorts } from '../ports';
import { currentStore } from '../store/currentStore';
import { authorizationManager } from './authorizationManager';
import { client, mobileServiceClientNoLogout, selfPortalClient } from './client';
import { type Echo, startEchoServer } from './echoServer';
import { sessionManager } from './sessionManager';

let server: Awaited<ReturnType<typeof startEchoServer>>;
let steps: string[];

const logout = () => async () => {
  steps.push(`logout, expired ${currentStore.getState().appReducer.isSessionExpired}`);
  await authorizationManager.clearAll();
  steps.push('signed out');
};

beforeAll(async () => {
  server = await startEchoServer();
  globalBaseUrls.currentEnvironment = `${server.base}/mobile`;
  globalBaseUrls.currentSelfPortalEnvironment = `${server.base}/portal`;
  joinFeatures();
  fillPorts({
    logout,
    setSessionExpiration: () => steps.push('mark'),
    checkForExpireSession: async () => void steps.push('check'),
  });
});
afterAll(() => server.stop());
beforeEach(async () => {
  steps = [];
  await authorizationManager.setToken('access_token', 'first');
  await authorizationManager.setToken('jwt', 'portal');
});

it('gives status, body and last address of a success', async () => {
  const result = await client('').get<Echo>('/a');
  expect(result).toMatchObject({
    status: 200,
    data: { url: '/mobile/a' },
    arguments: `${server.base}/mobile/a`,
  });
});

it('tells the address after a redirect', async () => {
  expect((await client(server.base).get('/status/302'))?.arguments).toBe(`${server.base}/callback?code=42`);
});

it.each([403, 420, 500])('gives status %d with the body', async (status) => {
  expect(await client().get(`/status/${status}`)).toMatchObject({ status, data: { method: 'GET' } });
  expect(steps).toEqual([]);
});

it('gives nothing without a reply', async () => {
  expect(await client(server.base).get('/drop')).toBeUndefined();
});

describe('after a 401', () => {
  it('signs out once for all requests, before any of them goes on', async () => {
    const request = async () => {
      const result = await client().get('/status/401');
      steps.push('result');
      return result;
    };
    expect(await Promise.all([request(), request()])).toEqual([{ status: 401 }, { status: 401 }]);
    expect(steps).toEqual(['mark', 'logout, expired true', 'signed out', 'check', 'result', 'result']);
  });

  it('leaves a new session alone when the request belonged to the former one', async () => {
    const late = client().get('/status/401');
    await new Promise(setImmediate);
    await authorizationManager.setToken('access_token', 'second');
    expect(await late).toEqual({ status: 401 });
    expect(steps).toEqual([]);
  });

  it('lets a refused sign-in settle its own screen', async () => {
    await authorizationManager.clearAll();
    await client().post('/status/401');
    expect(steps).toEqual(['mark', 'logout, expired true', 'signed out']);
  });

  it('goes on when the sign-out fails', async () => {
    fillPorts({ logout: () => () => Promise.reject(new Error('storage')) });
    expect(await client().get('/status/401')).toEqual({ status: 401 });
    expect(steps).toEqual(['mark', 'check']);
    fillPorts({ logout });
  });

  it('only tells the session manager through the other clients', async () => {
    const listener = jest.fn();
    sessionManager.registerListner(listener);
    expect(await mobileServiceClientNoLogout().get('/status/401')).toBeUndefined();
    expect(listener).toHaveBeenCalledWith(true);
    sessionManager.setIsProcessing();
    expect(await selfPortalClient().get('/status/401')).toMatchObject({
      status: 401,
      message: { method: 'GET' },
    });
    expect(listener).toHaveBeenCalledTimes(1);
    sessionManager.setIsProcessing(false);
    expect(steps).toEqual([]);
  });
});

it('gives the body alone and fails when the caller has options of its own', async () => {
  const own = client(undefined, { headers: { 'Identity-Token': 'x' } });
  expect(await own.get('/a')).toMatchObject({ url: '/mobile/a', headers: { 'identity-token': 'x' } });
  await expect(own.get('/status/401')).rejects.toThrow();
  expect(steps).toEqual([]);
});

it('always sends the JSON web token to the portal, and fails there without a reply', async () => {
  const result = await selfPortalClient(undefined, { tokenType: 'accessToken' }).get<Echo>('/a');
  expect(result?.data).toMatchObject({ url: '/portal/a', headers: { authorization: 'Bearer portal' } });
  await expect(selfPortalClient(server.base).get('/drop')).rejects.toThrow();
});
