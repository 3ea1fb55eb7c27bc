import { configure } from '@testing-library/react-native';
import axios from 'axios';

import { tellPhone } from '../app/alerts/shared/PushService';
import { clearGlobalSessionTimeout } from '../app/auth/session/sessionTimers';
import { enterAccount } from '../app/auth/shared/enterAccount';
import type { LoginAccount } from '../app/auth/types';
import { AppConfig } from '../app/core/config/AppConfig';
import type { BrandWord } from '../app/core/config/Constants';
import { untilPhoneIsRead } from '../app/core/lifecycle/phoneFacts';
import { authorizationManager } from '../app/core/network/authorizationManager';
import { setSent } from '../app/core/sent/sentReducer';
import { currentStore } from '../app/core/store/currentStore';
import type { AppDispatch, AppThunk } from '../app/core/store/types';
import { buildSettings } from '../app/platform/device/buildSettings';
import { joinFeatures } from '../app/start/joinFeatures';
import { type BackEnd, connect } from '../services/connect';
import { type RunningServices, startServices } from '../services/startServices';
import { createTestClient } from '../services/testClient';
import { openNavigator } from './navigator';
import { never, phone } from './phone';
import { phoneTimers } from './timers';

// Requests to real services can take much longer than the usual second on a busy machine.
configure({ asyncUtilTimeout: 20_000 });

/** People of the back end. Those with a user name also have the identity that risk intelligence wants. */
const people = {
  ann: { address: 'ann@acme.test', workspace: '' },
  kim: { address: 'kim@globex.test', workspace: '' },
  tom: { address: 'tom@initech.test', workspace: '' },
  sam: { address: 'sam@acme.test', workspace: 'acme' },
  mia: { address: 'mia@ardenix.test', workspace: 'ardenix' },
  leo: { address: 'leo@farovia.test', workspace: 'farovia' },
};
type PersonName = keyof typeof people;

interface Choice {
  brand?: BrandWord;
  /** Null: nobody is signed in. */
  person?: PersonName | null;
}

const usualPerson: Record<BrandWord, PersonName> = { halvern: 'ann', ardenix: 'mia', farovia: 'leo' };

let services: RunningServices | undefined;

/** The addresses of the build name a fixed port; every test file has services on a port of its own. */
const openServices = async (): Promise<RunningServices> => {
  const running = await startServices({ port: 0 });
  const origin = `http://127.0.0.1:${running.port}`;
  phone.origin = origin;
  axios.interceptors.request.use((request) => {
    if (phone.isOff) return never;
    if (phone.isConnected === false) throw new Error('No network');
    request.url = request.url?.replace(String(buildSettings.origin), origin);
    return request;
  });
  axios.interceptors.response.use(
    (reply) => (phone.isOff ? never : reply),
    (error) => (phone.isOff ? never : Promise.reject(error)),
  );
  return running;
};

afterAll(async () => {
  jest.useRealTimers();
  clearGlobalSessionTimeout();
  // What the application does by itself would go on behind the end of the tests, where nothing can be loaded.
  phone.isOff = true;
  phoneTimers.setBehind(true);
  await services?.close();
});

const become = (brand: BrandWord): void => {
  AppConfig.Brand = brand;
};

/** What lives outside of the store and the phone. */
const forgetLastRun = async (): Promise<void> => {
  clearGlobalSessionTimeout();
  await authorizationManager.clearAll();
  await authorizationManager.removeToken('fcmToken');
};

const signIn = async (port: number, name: PersonName): Promise<void> => {
  const { address, workspace } = people[name];
  const client = createTestClient(port);
  const [account] = await client.signIn({ address, devicetoken: phone.pushToken });
  await authorizationManager.setToken('fcmToken', phone.pushToken);
  const identity = workspace ? await client.signInAtConsole(name, workspace) : undefined;
  await currentStore.dispatch(enterAccount(account as LoginAccount, { identity }));
  // The service knows the phone before the test begins.
  await tellPhone();
};

/**
 * The application without its screens: the real store, the local back end with its data as at the start, and Ann
 * signed in. Every call begins anew: call it in each test, or in `beforeEach`. The phone around it is `phone`.
 *
 *     const app = await startApp();
 *     phone.position = { latitude: 42.3, longitude: -71 };
 *     await app.reply({ method: 'GET', path: '/notifications/1', status: 500 });
 *     await app.dispatch(loadNewAlerts());
 *     expect(app.getState().alertListReducer.alerts).toHaveLength(10);
 *     expect(await app.requests('PATCH')).toEqual([]);
 */
export const startApp = async ({ brand = 'halvern', person = usualPerson[brand] }: Choice = {}) => {
  jest.useRealTimers();
  services ??= await openServices();
  const { port } = services;
  const backEnd: BackEnd = connect(port);
  await backEnd.reset();
  await forgetLastRun();
  become(brand);
  joinFeatures();
  await untilPhoneIsRead();
  // The last test may still have written down what it had sent.
  currentStore.dispatch(setSent([]));
  if (person) await signIn(port, person);
  const before = (await backEnd.requests()).length;
  return {
    dispatch: ((action: AppThunk) => currentStore.dispatch(action)) as AppDispatch,
    getState: currentStore.getState,
    /** The screens that were opened, oldest first, with their parameters. */
    screens: openNavigator(),
    ...backEnd,
    /** What the application has asked since it started, oldest first; with a text, what has it in method and path. */
    requests: async (text = '') =>
      (await backEnd.requests())
        .slice(before)
        .filter(({ method, path }) => `${method} ${path}`.includes(text)),
    /** Nobody answers any more. */
    stop: async () => {
      await services?.close();
      services = undefined;
    },
  };
};

export type App = Awaited<ReturnType<typeof startApp>>;
