import { waitFor } from '@testing-library/react-native';

import { invitations } from '../../services/data/workspaces';
import { createTestClient } from '../../services/testClient';
import { type Cut, goBackTo, recordCuts } from '../../test/cuts';
import { keepCookies } from '../../test/keepCookies';
import { launch, untilStarted } from '../../test/launch';
import { phone } from '../../test/phone';
import { type App, startApp } from '../../test/startApp';
import { LoginApiService } from '../auth/api/LoginApiService';
import { loginWithCode } from '../auth/code/loginWithCode';
import { openHome, pickUpToken } from '../auth/portal/pickUpToken';
import { userSignup } from '../auth/registration/userSignup';
import { logout } from '../auth/shared/logout';
import { switchAccount } from '../auth/shared/storeLoginData';
import {
  registerEmail,
  registerPassword,
  registerRedirectURL,
  registerUsername,
} from '../auth/state/ardenixReducer';
import { setVynInfo } from '../auth/state/vynReducer';
import type { LoginAccount } from '../auth/types';
import type { BrandWord } from '../core/config/Constants';
import { globalBaseUrls } from '../core/config/HostUrl';
import { authorizationManager } from '../core/network/authorizationManager';

afterEach(untilStarted);

const usedBefore = {
  NOTIFICATION_ONBOARDING_DONE: 'true',
  LOCATION_ONBOARDING_DONE: 'true',
  FIRST_INSTALL_KEY: '5.1.1.1_AP1A.240305.019',
};

const comesTrue = (look: () => Promise<unknown>): Promise<boolean> =>
  waitFor(async () => expect(await look()).toBe(true)).then(
    () => true,
    () => false,
  );

const hears = async (app: App, workspace: string): Promise<boolean> => {
  const alert = { title: 'Fire', message: 'Leave the building' };
  const notificationId = await app.send({ workspace, ...alert });
  phone.notifications = [];
  await phone.push({ pushPayload: JSON.stringify({ notificationId, ...alert }) });
  return comesTrue(async () => phone.notifications.length > 0);
};

interface Operation {
  brand?: BrandWord;
  workspace?: string;
  person?: 'ann' | 'kim' | null;
  prepare?: (app: App) => Promise<unknown>;
  work: (app: App) => Promise<unknown>;
}

/** Where the next start ends, and what is wrong there. */
const startAfter = async (app: App, { brand, workspace = 'acme' }: Operation, cut: Cut): Promise<string> => {
  goBackTo(cut);
  const { store, names, finish } = await launch(brand);
  await finish();
  if (!store.getState().loginReducer.isLoggedIn) {
    const isLeftOver = phone.secrets.has('access_token') || phone.secrets.has('jwt');
    return isLeftOver ? 'a sign-in with the secrets of a session' : 'a sign-in';
  }
  if (!/Dashboard/.test(names.join())) return `signed in at ${names.join()}`;
  const { id } = JSON.parse(phone.storage.get('USER_DETAILS') ?? '{}') as { id: string };
  const isKnown = await comesTrue(async () => (await app.accounts())[id]?.isReachable);
  if (!isKnown) return 'a home whose phone the service doesn’t know';
  return (await hears(app, workspace)) ? 'home' : 'a home without alerts';
};

const portalSignIn = (brand: BrandWord, name: string, workspace: string = brand): Operation => ({
  brand,
  workspace,
  person: null,
  work: async (app) => {
    const token = await createTestClient(app.port).signInAtConsole(name, workspace);
    if ((await app.dispatch(pickUpToken(token))) === 'signedIn') await app.dispatch(openHome());
  },
});

const operations: Record<string, Operation> = {
  'a sign-in by code': {
    person: null,
    prepare: () => LoginApiService.requestVerificationCode('ann@acme.test'),
    work: (app) => app.dispatch(loginWithCode('123456')),
  },
  'a sender’s sign-in': portalSignIn('halvern', 'sam', 'acme'),
  'a community member’s sign-in': portalSignIn('ardenix', 'mia'),
  'a traveller’s sign-in': {
    ...portalSignIn('farovia', 'leo'),
    prepare: async (app) => app.dispatch(setVynInfo(invitations[0]?.info ?? {})),
  },
  'a change of account': {
    person: 'kim',
    workspace: 'globex',
    work: async (app) => {
      const [, other] = await createTestClient(app.port).signIn({
        address: 'kim@globex.test',
        devicetoken: phone.pushToken,
      });
      await app.dispatch(switchAccount(other as LoginAccount));
    },
  },
  'a sign-out': { work: (app) => app.dispatch(logout()) },
  'a registration': {
    brand: 'ardenix',
    person: null,
    prepare: async (app) => {
      keepCookies();
      globalBaseUrls.currentIdentityRedirectUri = `${phone.origin}/callback`;
      const returnUrl = '/connect/authorize/callback?client_id=account-portal&namespace=ardenix';
      const device = { deviceType: 1, deviceAddress: 'lee@x.test', returnUrl };
      const { http } = createTestClient(app.port);
      await http.post('/services/Prod/identity/api/v1/Signup/SendVerificationCode', device);
      app.dispatch(registerUsername('mlee'));
      app.dispatch(registerPassword('Abc12!'));
      app.dispatch(registerEmail(device.deviceAddress));
      app.dispatch(registerRedirectURL(returnUrl));
    },
    work: (app) => app.dispatch(userSignup('123456')),
  },
};

it.each(Object.keys(operations))('%s may be cut off at any moment', async (name) => {
  const operation = operations[name] as Operation;
  const app = await startApp(operation);
  Object.entries(usedBefore).forEach(([key, value]) => phone.storage.set(key, value));
  await authorizationManager.setToken('fcmToken', phone.pushToken);
  await operation.prepare?.(app);
  const ends: string[] = [];
  for (const cut of await recordCuts(() => operation.work(app)))
    ends.push(`after ${cut.after}: ${await startAfter(app, operation, cut)}`);
  expect(ends.filter((end) => !/: (home|a sign-in)$/.test(end))).toEqual([]);
});
