import { waitFor } from '@testing-library/react-native';

import { createTestClient } from '../../../services/testClient';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import type { BrandWord } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { setVynInfo } from '../state/vynReducer';
import type { ScreenToNavigate } from '../types';
import { openHome, pickUpToken, takeBackSignIn } from './pickUpToken';

const members = {
  halvern: ['sam', 'acme'],
  ardenix: ['mia', 'ardenix'],
  farovia: ['leo', 'farovia'],
} as const;

const start = async (brand: BrandWord) => {
  const app = await startApp({ brand, person: null });
  const [name, workspace] = members[brand];
  const token = await createTestClient(app.port).signInAtConsole(name, workspace);
  const signIn = async (way?: ScreenToNavigate) => {
    const outcome = await app.dispatch(pickUpToken(token));
    if (outcome === 'signedIn') await app.dispatch(openHome(way));
    return outcome;
  };
  return { app, token, signIn };
};

it.each([
  ['halvern', 'INITIATOR', []],
  ['ardenix', 'RECIPIENT', ['Dashboard']],
  ['farovia', 'RECIPIENT', ['Dashboard']],
] as const)('signs a person of %s in as %s', async (brand, type, screens) => {
  const { app, token, signIn } = await start(brand);
  expect(await signIn()).toBe('signedIn');
  expect(app.getState().loginReducer).toMatchObject({ isLoggedIn: true, isAuthView: true, userType: type });
  expect(phone.secrets.get('jwt')).toBe(token);
  expect(app.screens.map(({ screen }) => screen)).toEqual(screens);
});

it('has a new traveller complete the profile first', async () => {
  const { app, signIn } = await start('farovia');
  app.dispatch(setVynInfo({ portalId: 7 }));
  const body = { contactId: 'c-9', registrationIncomplete: true };
  await app.reply({ method: 'GET', path: '/api/portal/7/contact', body });
  await signIn();
  expect(app.screens).toMatchObject([
    { screen: 'EditProfile', params: { fromScreen: 'REGISTRATION_SCREEN' } },
  ]);
  expect(phone.storage.get('VYN_USER_CONTACT_ID')).toBe('c-9');
  // Home has all that it has after any other sign-in, also by the tab bar of an alert that is read meanwhile.
  await waitFor(() => expect(app.getState().profileRIReducer.accountBelongsToRI).toBe(true));
});

it.each([
  ['c-18', ['AlertDetail']],
  ['somebody else', []],
])('leads back to the alert that %s has left', async (id, screens) => {
  const { app, signIn } = await start('halvern');
  await signIn({ screenName: 'AlertDetail', id, props: { alertId: 'A7' } });
  expect(app.screens.map(({ screen }) => screen)).toEqual(screens);
});

it('keeps nothing of a person whom the service refuses', async () => {
  const { app, signIn } = await start('halvern');
  await app.reply({ method: 'POST', path: '/auth/token/identity', status: 500 });
  expect(await signIn()).toBe('failed');
  expect(app.getState().loginReducer).toMatchObject({ isLoggedIn: false, isLeavingPortal: true });
  expect([phone.secrets.get('access_token'), phone.secrets.get('jwt')]).toEqual([undefined, undefined]);
});

it.each(['/auth/token/identity', '/api/permissions/sidebar'])(
  'signs nobody in who has left the page before %s answers',
  async (path) => {
    const { app, signIn } = await start('halvern');
    await authorizationManager.setToken('fcmToken', phone.pushToken);
    await app.reply({ method: path.startsWith('/api') ? 'GET' : 'POST', path, delayMs: 300 });
    const signingIn = signIn();
    await waitFor(async () => expect(await app.requests(path)).toHaveLength(1));
    await app.dispatch(takeBackSignIn());
    expect(await signingIn).toBe('failed');
    expect(app.getState().loginReducer.isLoggedIn).toBe(false);
    expect([phone.secrets.get('access_token'), phone.secrets.get('jwt')]).toEqual([undefined, undefined]);
  },
);

it('tries again after a lost reply: the page has signed the person in already', async () => {
  const { app, signIn } = await start('halvern');
  await authorizationManager.setToken('fcmToken', phone.pushToken);
  await app.reply({ method: 'POST', path: '/auth/token/identity', drop: true });
  expect(await signIn()).toBe('noReply');
  expect(app.getState().loginReducer).toMatchObject({ isLoggedIn: false, isLeavingPortal: false });

  // The sign-in doesn't wait until the service knows the phone.
  await app.reply({ method: 'POST', path: '/api/push/registerToken', status: 429 });
  expect(await signIn()).toBe('signedIn');
});
