/*
 * Signs test people in through pickUpToken for three brands and checks what is left in the
 * session, the storage, the secrets and the list of opened screens. A shared start function runs
 * the app with nobody signed in and gets a real token from the test service. Its signIn helper
 * then does the two steps a caller has to do in order: dispatch pickUpToken, and dispatch openHome
 * if the outcome is 'signedIn'. Replies that a case needs are set up before signIn is called.
 */
import { waitFor } from '@testing-library/react-native';

import { createTestClient } from '../../../services/testClient';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import type { BrandWord } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { session } from '../../core/session/session';
import { setVynInfo } from '../state/vynReducer';
import type { ScreenToNavigate } from '../types';
import { openHome, pickUpToken } from './pickUpToken';

const members = {
  halvern: ['sam', 'acme'],
  ardenix: ['mia', 'ardenix'],
  farovia: ['leo', 'farovia'],
} as const;

const start = async (brand: BrandWord) => {
  const app = await startApp({ brand, person: null });
  await authorizationManager.setToken('fcmToken', phone.pushToken);
  // The brand picks the pair: 'halvern' signs in sam at the workspace acme.
  const [name, workspace] = members[brand];
  const token = await createTestClient(app.port).signInAtConsole(name, workspace);
  const signIn = async (screenToNavigate?: ScreenToNavigate, isWanted = () => true) => {
    // The token is bound here, so a second signIn in the same test tries the very same one again.
    const outcome = await app.dispatch(pickUpToken(token, { screenToNavigate, isWanted }));
    if (outcome === 'signedIn') app.dispatch(openHome(screenToNavigate));
    return outcome;
  };
  return { app, token, signIn };
};

// Without a screen to return to, halvern gets the side 'console', where openHome changes only
// params: hence the empty list. The other two have no side and go through goHome to the Dashboard.
it.each([
  ['halvern', { who: 'sender', side: 'console' }, 'INITIATOR', []],
  ['ardenix', { who: 'recipient' }, 'RECIPIENT', ['Dashboard']],
  ['farovia', { who: 'recipient' }, 'RECIPIENT', ['Dashboard']],
] as const)('signs a person of %s in as %j', async (brand, who, type, screens) => {
  const { app, token, signIn } = await start(brand);
  expect(await signIn()).toBe('signedIn');
  expect(session.current).toMatchObject(who);
  expect(['LOGIN_TYPE', 'USER_TYPE'].map((key) => phone.storage.get(key))).toEqual([type, type]);
  expect(phone.secrets.get('jwt')).toBe(token);
  expect(app.screens.map(({ screen }) => screen)).toEqual(screens);
});

it('has a new traveller complete the profile first', async () => {
  const { app, signIn } = await start('farovia');
  // The portal's id has to be in the state before signIn, because the contact is asked for with
  // that state; 7 returns in the path below.
  app.dispatch(setVynInfo({ portalId: 7 }));
  const body = { contactId: 'c-9', registrationIncomplete: true };
  await app.reply({ method: 'GET', path: '/api/portal/7/contact', body });
  await signIn();
  // For arrays toMatchObject also compares the length, so a Dashboard opened after the profile
  // would fail here.
  expect(app.screens).toMatchObject([
    { screen: 'EditProfile', params: { fromScreen: 'REGISTRATION_SCREEN' } },
  ]);
  expect(phone.storage.get('VYN_USER_CONTACT_ID')).toBe('c-9');
  // Home has all that it has after any other sign-in, also by the tab bar of an alert that is read meanwhile.
  await waitFor(() => expect(app.getState().profileRIReducer.accountBelongsToRI).toBe(true));
});

// c-18 is sam's own id, so the side becomes 'home' and the alert opens on top of the Dashboard.
// With another id the side is 'console', and no screen opens.
it.each([
  ['c-18', ['Dashboard', 'AlertDetail'], 'home'],
  ['somebody else', [], 'console'],
])('leads back to the alert that %s has left', async (id, screens, side) => {
  const { app, signIn } = await start('halvern');
  await signIn({ screenName: 'AlertDetail', id, props: { alertId: 'A7' } });
  expect(app.screens.map(({ screen }) => screen)).toEqual(screens);
  expect(session.current).toMatchObject({ side });
});

it('keeps nothing of a person whom the service refuses', async () => {
  const { app, signIn } = await start('halvern');
  await app.reply({ method: 'POST', path: '/auth/token/identity', status: 500 });
  expect(await signIn()).toBe('failed');
  expect(session.current.who).toBe('nobody');
  // Filtering for keys that exist makes a failure name the secret that stayed behind.
  expect(['access_token', 'jwt', 'account_list'].filter((key) => phone.secrets.has(key))).toEqual([]);
});

it('signs nobody in who has left the page meanwhile, and tells the service so', async () => {
  const { app, signIn } = await start('halvern');
  // isWanted is asked after the accounts have arrived but before enterAccount, so the session is
  // given back without ever having been entered.
  expect(await signIn(undefined, () => false)).toBe('left');
  expect(session.current.who).toBe('nobody');
  // Both checks poll, so they don't depend on how far the sign-out has come when signIn resolves.
  await waitFor(async () => expect(await app.requests('GET /api/logout/phone-1/c-18')).toHaveLength(1));
  await waitFor(() => expect(phone.secrets.has('LEFT_SESSIONS')).toBe(false));
});

it('tries again after a lost reply: the page has signed the person in already', async () => {
  const { app, signIn } = await start('halvern');
  await app.reply({ method: 'POST', path: '/auth/token/identity', drop: true });
  expect(await signIn()).toBe('noReply');
  expect(session.current.who).toBe('nobody');

  // The sign-in doesn't wait until the service knows the phone.
  await app.reply({ method: 'POST', path: '/api/push/registerToken', status: 429 });
  expect(await signIn()).toBe('signedIn');
});
