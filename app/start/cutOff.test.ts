import { waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { createTestClient } from '../../services/testClient';
import { type Cut, goBackTo, recordCuts } from '../../test/cuts';
import { phone } from '../../test/phone';
import { type App, startApp } from '../../test/startApp';
import { LoginApiService } from '../auth/api/LoginApiService';
import { loginWithCode } from '../auth/code/loginWithCode';
import { pickUpToken } from '../auth/portal/pickUpToken';
import { userSignup } from '../auth/registration/userSignup';
import { enterAccount, getAccountList, switchAccount } from '../auth/shared/enterAccount';
import { logout } from '../auth/shared/logout';
import {
  registerEmail,
  registerPassword,
  registerRedirectURL,
  registerUsername,
} from '../auth/state/ardenixReducer';
import type { LoginAccount } from '../auth/types';
import type * as Config from '../core/config/AppConfig';
import type { BrandWord } from '../core/config/Constants';
import type * as Facts from '../core/lifecycle/phoneFacts';
import { authorizationManager } from '../core/network/authorizationManager';
import type * as Places from '../core/places/CheckInApiService';
import type * as Ports from '../core/ports';
import type * as Sessions from '../core/session/session';
import type * as Join from './joinFeatures';

const byCode = async (app: App, address: string) => {
  await LoginApiService.requestVerificationCode(address);
  await app.dispatch(loginWithCode('123456'));
};
const atPortal = async (app: App, name: string, workspace: string) =>
  app.dispatch(pickUpToken(await createTestClient(app.port).signInAtConsole(name, workspace)));

const chooseAccount = async (app: App) => {
  await byCode(app, 'kim@globex.test');
  const accounts = app.getState().selectAccountReducer.accounts ?? [];
  await app.dispatch(enterAccount(accounts[0] as LoginAccount, { accounts }));
};
const changeAccount = async (app: App) => {
  const [, other] = (await getAccountList()) ?? [];
  await app.dispatch(switchAccount(other as LoginAccount));
};

const register = async (app: App) => {
  const form = [registerUsername('mlee'), registerPassword('Abc12!'), registerEmail('m@x.test')];
  [...form, registerRedirectURL('/connect')].forEach((action) => app.dispatch(action));
  await app.reply({ method: 'POST', path: '/api/v1/Signup', status: 200, body: {} });
  await app.dispatch(userSignup('123456'));
};

let starts = 0;

/** The application starts anew on what lies on the phone, and an alert comes. */
const start = async (brand: BrandWord) => {
  jest.resetModules();
  // The requests of every start find the back end.
  jest.doMock('axios', () => axios);
  jest.requireActual<typeof Config>('../core/config/AppConfig').AppConfig.Brand = brand;
  jest.requireActual<typeof Join>('./joinFeatures').joinFeatures();
  jest.requireActual<typeof Ports>('../core/ports').ports.initBackgroundHandler();
  await jest.requireActual<typeof Facts>('../core/lifecycle/phoneFacts').untilPhoneIsRead();
  const { current } = jest.requireActual<typeof Sessions>('../core/session/session').session;
  const profile = await jest
    .requireActual<typeof Places>('../core/places/CheckInApiService')
    .getUserProfile();
  starts += 1;
  const alert = { notificationId: `A${starts}`, message: `Leave building ${starts}` };
  const isShown = () => phone.notifications.some(({ message }) => message === alert.message);
  const shown = waitFor(() => expect(isShown()).toBe(true));
  await Promise.race([shown, phone.push({ pushPayload: JSON.stringify(alert) })]);
  return { current, profile, isHeard: isShown() };
};

const secretsOfSession = ['access_token', 'refresh_token', 'jwt', 'account_list', 'NEXT_SESSION'];

/** Whoever the phone takes for signed in is that for the service, too, and hears of alerts. */
const check = async (cut: Cut, brand: BrandWord) => {
  goBackTo(cut);
  const { current, profile, isHeard } = await start(brand);
  const secrets = secretsOfSession.filter((key) => phone.secrets.has(key));
  if (current.who === 'nobody') {
    expect({ after: cut.after, secrets, isHeard }).toEqual({
      after: cut.after,
      secrets: [],
      isHeard: !current.hasLeft,
    });
    return 'nobody';
  }
  const { id } = current.account;
  expect({ after: cut.after, profile, isHeard }).toMatchObject({ profile: { id }, isHeard: true });
  return id;
};

const signOut = (app: App) => app.dispatch(logout());
const expire = (app: App) => app.dispatch(logout({ hasExpired: true }));
const nothing = () => Promise.resolve();
const [ann, sam, leo] = [
  (app: App) => byCode(app, 'ann@acme.test'),
  (app: App) => atPortal(app, 'sam', 'acme'),
  (app: App) => atPortal(app, 'leo', 'farovia'),
];

it.each([
  ['a first sign-in', 'halvern', nothing, ann, ['nobody', 'c-17']],
  ['a first sign-in on a portal', 'farovia', nothing, leo, ['nobody', 'c-51']],
  ['a registration', 'ardenix', nothing, register, ['nobody']],
  ['a change of account', 'halvern', chooseAccount, changeAccount, ['c-23', 'c-22']],
  ['a sign-in over another session', 'halvern', ann, sam, ['c-17', 'c-18']],
  ['a sign-out', 'halvern', sam, signOut, ['c-18', 'nobody']],
  ['the end of a session', 'halvern', sam, expire, ['c-18', 'nobody']],
] as const)('cut off anywhere, %s leaves nobody half there', async (_name, brand, before, work, people) => {
  const app = await startApp({ brand, person: null });
  await authorizationManager.setToken('fcmToken', phone.pushToken);
  await before(app);
  // What happens after a cut hasn't happened.
  await app.reply({ method: 'GET', path: '/api/logout/*', drop: true, times: 100 });
  const cuts = await recordCuts(() => work(app));
  const found: string[] = [];
  for (const cut of cuts) found.push(await check(cut, brand));
  expect([...new Set(found)]).toEqual(people);
});
