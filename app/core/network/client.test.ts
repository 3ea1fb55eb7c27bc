import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../../test/passTime';
import { type App, startApp } from '../../../test/startApp';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { toggleSOSModal, touchSOS } from '../../safety/state/sosReducer';
import { fillPorts } from '../ports';
import { Time } from '../utils/dayjs';
import { nothing } from '../utils/readers';
import { authorizationManager } from './authorizationManager';
import { client, mobileServiceClientNoLogout, selfPortalClient } from './client';
import { sessionManager } from './sessionManager';

const refuse = (app: App, times = 1) =>
  app.reply({ method: 'GET', path: '/api/profile', status: 401, times });
const ask = (service = client()) => service.get('/api/profile', nothing);
const entry = { screen: 'WorkSpace', params: expect.objectContaining({ sessionExpired: true }) };

it('signs out once for all requests that are refused, before any of them goes on', async () => {
  const app = await startApp();
  await refuse(app, 2);
  const isSignedOut = async () => [(await ask()).status, authorizationManager.accessToken];
  expect(await Promise.all([isSignedOut(), isSignedOut()])).toEqual([
    [401, undefined],
    [401, undefined],
  ]);
  expect(app.screens).toEqual([entry]);
  expect(app.getState().appReducer.isSessionExpired).toBe(true);
});

it('leads to the sign-in although the sign-out fails', async () => {
  const app = await startApp();
  fillPorts({ logout: () => () => Promise.reject(new Error('storage')) });
  await refuse(app);
  expect(await ask()).toMatchObject({ status: 401 });
  expect(app.screens).toEqual([entry]);
});

it.each([
  ['keeps the emergency numbers on screen for as long as somebody needs them', toggleSOSModal(true)],
  ['takes nobody the slider from under the finger', touchSOS(true)],
])('%s', async (_case, begin) => {
  const app = await startApp();
  app.dispatch(begin);
  await refuse(app);
  expect(await ask()).toMatchObject({ status: 401 });
  expect(app.screens).toEqual([]);
  app.dispatch(toggleSOSModal(false));
  await waitFor(() => expect(app.screens).toEqual([entry]));
});

it('leaves a new session alone when the request belonged to the former one', async () => {
  const app = await startApp();
  await refuse(app);
  const late = ask();
  await new Promise(setImmediate);
  await authorizationManager.changeSession({ access_token: 'second' });
  expect(await late).toMatchObject({ status: 401 });
  expect(app.screens).toEqual([]);
});

it('leaves a person alone who is only signing in', async () => {
  const app = await startApp({ person: null });
  await refuse(app);
  expect(await ask()).toMatchObject({ status: 401 });
  expect(app.screens).toEqual([]);
  expect(app.getState().appReducer.isSessionExpired).toBeFalsy();
});

it('has a refusal of the other services checked, one at a time', async () => {
  const app = await startApp({ person: 'sam' });
  const listener = jest.fn();
  sessionManager.registerListner(listener);
  await refuse(app);
  expect(await ask(mobileServiceClientNoLogout())).toMatchObject({ status: 401 });
  expect(listener).toHaveBeenCalledWith(true);
  sessionManager.setIsProcessing();
  await app.reply({ method: 'GET', path: '/api/portal/1/contact', status: 401 });
  expect(await selfPortalClient().get('/api/portal/1/contact', nothing)).toMatchObject({ status: 401 });
  expect(listener).toHaveBeenCalledTimes(1);
  sessionManager.setIsProcessing(false);
  expect(app.screens).toEqual([]);
  expect((await app.requests('contact'))[0]?.headers.authorization).toBe(
    `Bearer ${authorizationManager.jwtToken}`,
  );
});

it('has another token of risk intelligence from the account, and sends again what the ended one was refused', async () => {
  const app = await startApp({ person: 'sam' });
  const refuseToken = async (times: number) => {
    await authorizationManager.setToken('RIVO_TOKEN', 'ended');
    await app.reply({ method: 'PUT', path: '/users/_myself', status: 401, times });
    return RiskIntelligenceApiService.putInPanic();
  };
  expect(await refuseToken(1)).toMatchObject({ fate: 'taken' });
  // The new one is refused, too.
  passTime(Time.hour);
  expect(await refuseToken(2)).toMatchObject({ reason: 'signedOut' });
  expect([await app.requests('/authenticated'), await app.requests('PUT')]).toMatchObject([
    { length: 2 },
    { length: 4 },
  ]);
});
