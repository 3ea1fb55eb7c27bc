import { waitFor } from '@testing-library/react-native';

import { type App, startApp } from '../../../test/startApp';
import { toggleSOSModal, touchSOS } from '../../safety/state/sosReducer';
import { authorizationManager } from '../network/authorizationManager';
import { client } from '../network/client';
import { fillPorts } from '../ports';
import { nothing } from '../utils/readers';

const refuse = (app: App, times = 1) =>
  app.reply({ method: 'GET', path: '/api/profile', status: 401, times });
const ask = () => client().get('/api/profile', nothing);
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
