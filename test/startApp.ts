import axios from 'axios';

import { globalSessionTimer } from '../app/auth/session/createTimer';
import { enterAsRecipient } from '../app/auth/signIn/loginWithCode';
import * as config from '../app/core/config/AppConfig';
import type { BrandWord } from '../app/core/config/Constants';
import { setEnvironmentUrls } from '../app/core/config/setEnvironmentUrls';
import { authorizationManager } from '../app/core/network/authorizationManager';
import { currentStore } from '../app/core/store/currentStore';
import { buildSettings } from '../app/platform/buildSettings';
import { joinFeatures } from '../app/start/joinFeatures';
import { type BackEnd, connect } from '../services/connect';
import { type RunningServices, startServices } from '../services/startServices';
import { createTestClient } from '../services/testClient';
import { openNavigator } from './navigator';

interface Choice {
  brand?: BrandWord;
  /** An e-mail address of the back end's people; null: nobody is signed in. */
  person?: string | null;
}

const usualPerson: Record<BrandWord, string> = {
  halvern: 'ann@acme.test',
  ardenix: 'mia@ardenix.test',
  farovia: 'leo@farovia.test',
};

let services: RunningServices | undefined;

/** The addresses of the build name a fixed port; every test file has services on a port of its own. */
const openServices = async (): Promise<RunningServices> => {
  const running = await startServices({ port: 0 });
  axios.interceptors.request.use((request) => {
    request.url = request.url?.replace(String(buildSettings.origin), `http://127.0.0.1:${running.port}`);
    return request;
  });
  return running;
};

afterAll(async () => {
  globalSessionTimer.cancel();
  await services?.close();
});

const become = (brand: BrandWord): void => {
  Object.assign(config, { Brand: brand });
  config.AppConfig.Brand = brand;
};

/** What lives outside of the store and the phone. */
const forgetLastRun = async (): Promise<void> => {
  globalSessionTimer.cancel();
  await authorizationManager.clearAll();
  await authorizationManager.removeToken('fcmToken');
};

const signIn = async (port: number, address: string): Promise<void> => {
  const [account] = await createTestClient(port).signIn({ address, devicetoken: 'phone-1' });
  if (!account) throw new Error(`Nobody signs in as ${address}`);
  await authorizationManager.setToken('fcmToken', 'phone-1');
  await currentStore.dispatch(enterAsRecipient(account as never));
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
  services ??= await openServices();
  const { port } = services;
  const backEnd: BackEnd = connect(port);
  await backEnd.reset();
  await forgetLastRun();
  become(brand);
  joinFeatures();
  await setEnvironmentUrls();
  if (person) await signIn(port, person);
  const before = (await backEnd.requests()).length;
  return {
    dispatch: currentStore.dispatch,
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
