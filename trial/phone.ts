// A phone of one's own: the application in an empty browser context, with somebody signed in.
import { setTimeout as wait } from 'node:timers/promises';

import type { Browser, Locator } from '@playwright/test';

import { startSignedIn } from '../e2e/screens/startSignedIn';
import { createDiary, type Words } from './diary';
import { prepareWindow, type Told, watchPerson } from './inPage';
import { type Network, quietPage } from './network';
import type { Services } from './services';

export interface Place {
  latitude: number;
  longitude: number;
}

/** Where the phone is at first. */
export const home: Place = { latitude: 51.5074, longitude: -0.1278 };

/** So long a button may take to be there. */
const patienceMs = 4000;

const openContext = async (browser: Browser, network: Network) => {
  const context = await browser.newContext({
    baseURL: `http://halvern.phone.alerts.localhost:${network.port}`,
    viewport: { width: 412, height: 892 },
    locale: 'en-US',
    timezoneId: 'Europe/London',
    geolocation: home,
    permissions: ['geolocation', 'notifications'],
  });
  // `tsx` keeps the names of functions by this one, which a page doesn't have.
  await context.addInitScript('globalThis.__name = (work) => work');
  await context.addInitScript(prepareWindow);
  await context.addInitScript(watchPerson);
  return context;
};

export const takePhone = async (browser: Browser, network: Network) => {
  const context = await openContext(browser, network);
  const diary = createDiary();
  const errors: string[] = [];
  const places = [home];
  let isInHand = true;
  let shown: Words[] = [];
  const look = (at?: number): void => diary.see(isInHand ? shown : [], at);
  await context.exposeBinding('tellTrial', (_source, { at, seen, press }: Told) => {
    if (press) return diary.press({ ...press, at });
    shown = seen ?? [];
    return look(at);
  });
  const page = await context.newPage();
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));

  const id = (automationId: string): Locator =>
    page.locator(`[data-testid$=":id/${automationId}"]`).locator('visible=true').first();
  /** Sets something of the simulated phone. The application may just be starting anew. */
  const lever = async <Value>(work: (value: Value) => void, value: Value): Promise<void> =>
    page.evaluate(work as (value: unknown) => void, value).catch(() => undefined);
  return {
    page,
    diary,
    errors,
    places,
    id,
    lever,
    open: () => page.goto('/'),
    close: async (): Promise<void> => {
      await page.goto(quietPage);
      shown = [];
      look();
    },
    tap: (automationId: string) => id(automationId).click(),
    type: (automationId: string, text: string) => id(automationId).fill(text),
    isThere: (automationId: string) => id(automationId).isVisible(),
    /** Puts the application to the back or the front. Whoever looks at another one reads nothing of it. */
    turnTo: async (state: 'active' | 'background'): Promise<void> => {
      await lever((next) => window.phone.setAppState(next), state);
      isInHand = state === 'active';
      look();
    },
    setOnline: async (isOnline: boolean): Promise<void> => {
      if (isOnline) network.mend();
      else network.cut();
      await lever((is) => {
        if (is) sessionStorage.removeItem('trial:isOffline');
        else sessionStorage.setItem('trial:isOffline', 'yes');
        window.dispatchEvent(new Event(is ? 'online' : 'offline'));
      }, isOnline);
    },
    /** Without a position the phone doesn't know where it is. */
    move: async (position: Place | null): Promise<void> => {
      if (position) places.push(position);
      await context.setGeolocation(position);
    },
    /** As somebody has left it who signed in before. */
    begin: async (services: Services, { email, username }: { email: string; username: string }) => {
      page.setDefaultTimeout(30_000);
      await startSignedIn(
        page,
        { ...services, port: network.port },
        { address: email, consoleUser: username },
      );
      page.setDefaultTimeout(patienceMs);
    },
    /** Until no request has been under way for a while, and nothing waits to be read. */
    rest: async (longestMs = 45_000): Promise<void> => {
      const quietMs = 2500;
      const isBusy = (): boolean => {
        const since = Date.now() - quietMs;
        const isHeard = network.requests.some(({ isUnderWay, at }) => isUnderWay || at > since);
        return isHeard || !!diary.now('dialog') || Number(diary.presses.at(-1)?.at) > since;
      };
      const end = Date.now() + longestMs;
      await wait(quietMs);
      while (isBusy() && Date.now() < end) await wait(200);
    },
    putAway: () => context.close(),
  };
};

export type Phone = Awaited<ReturnType<typeof takePhone>>;
