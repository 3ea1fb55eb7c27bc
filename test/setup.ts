import '@shopify/flash-list/jestSetup';

import http from 'node:http';

import { followers } from '../app/core/lifecycle/followers';
import { nativeModules, openStorePage, restart } from './nativeModules';
import { phone } from './phone';
import { phoneTimers } from './timers';

/**
 * Runs before every test file: the native modules, which a test machine lacks, become one phone in memory
 * (`phone` of ./phone). Everything above them is the real code.
 */
for (const [name, module] of Object.entries(nativeModules)) jest.doMock(name, () => module);

// axios leaves a listener on a connection for each request that it carries.
http.globalAgent = new http.Agent({ keepAlive: false });

// Node's way to send needs no other one to refuse redirects.
jest.doMock('../app/platform/device/redirects', () => ({ redirects: { refused: { maxRedirects: 0 } } }));

// `reloadAppAsync` of "expo" ends here.
Object.assign(globalThis.expo, { reloadAppAsync: restart });
const { fetch } = globalThis;
globalThis.fetch = (address, options) =>
  String(address).startsWith('https://play.google.com/')
    ? (openStorePage() as unknown as ReturnType<typeof fetch>)
    : fetch(address, options);

Object.assign(globalThis, phoneTimers.functions);

const { setTimeout: wait } = globalThis;
const longestWaitMs = 3000;

/** An answer that comes after the end of its file would break the tests of the next one. */
const untilAnswered = async (): Promise<void> => {
  const end = Date.now() + longestWaitMs;
  do await new Promise((resolve) => wait(resolve, 20));
  while (Object.keys(http.globalAgent.sockets).length > 0 && Date.now() < end);
};

beforeEach(() => phone.reset());
afterEach(followers.endAll);
afterAll(async () => {
  await untilAnswered();
  phone.reset();
});
