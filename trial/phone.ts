// A phone of one's own: the application in an empty browser context.
import { setTimeout as wait } from 'node:timers/promises';

import type { Browser, Locator } from '@playwright/test';

import { createDiary, type Words } from './diary';
import { prepareWindow, type Told, watchPerson } from './inPage';
import { type Network, quietPage } from './network';

export interface Place {
  latitude: number;
  longitude: number;
  /** Metres. */
  accuracy?: number;
}

/** Where the phone is at first. */
export const home: Place = { latitude: 51.5074, longitude: -0.1278 };

const permissions = ['geolocation', 'notifications'];

/** So long a button may take to be there. */
const patienceMs = 4000;

const openContext = async (browser: Browser, network: Network) => {
  const context = await browser.newContext({
    baseURL: `http://halvern.phone.alerts.localhost:${network.port}`,
    viewport: { width: 412, height: 892 },
    locale: 'en-US',
    timezoneId: 'Europe/London',
    geolocation: home,
    permissions,
  });
  context.setDefaultTimeout(patienceMs);
  // `tsx` keeps the names of functions by this one, which a page doesn't have.
  await context.addInitScript('globalThis.__name = (work) => work');
  await context.addInitScript(prepareWindow);
  await context.addInitScript(watchPerson);
  return context;
};

/** Between two taps that are meant as one. On a busy machine the second comes later, and may be another one. */
const tremorMs = 300;
const longestTremorMs = 500;

export const takePhone = async (
  browser: Browser,
  network: Network,
  { isTrembling }: { isTrembling: boolean },
) => {
  const context = await openContext(browser, network);
  const diary = createDiary();
  const errors: string[] = [];
  /** What the second of two taps has pressed, beside what was meant. */
  const slips: string[] = [];
  const places = [home];
  let isInHand = true;
  let isOnline = true;
  /** When the network went or came back, and when the application was put away or taken up. */
  const turns: { at: number; isWell: boolean }[] = [{ at: 0, isWell: true }];
  const noteTurn = () => turns.push({ at: Date.now(), isWell: isInHand && isOnline });
  let shown: Words[] = [];
  const look = (at?: number): void => diary.see(isInHand ? shown : [], at);
  await context.exposeBinding('tellTrial', (_source, { at, account, seen, press }: Told) => {
    if (press) return diary.press({ ...press, at });
    if (account) diary.turnTo(account, at);
    shown = seen ?? [];
    return look(at);
  });
  const page = await context.newPage();
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));

  const tapAgain = async (automationId: string): Promise<void> => {
    await wait(tremorMs);
    const before = diary.presses.length;
    await page.mouse.down();
    await page.mouse.up();
    await wait(100);
    const others = diary.presses
      .slice(before)
      .filter((press) => press.id !== automationId && press.pauseMs < longestTremorMs);
    slips.push(...others.map((press) => `the second tap on ${automationId} presses ${press.id}`));
  };

  const id = (automationId: string): Locator =>
    page.locator(`[data-testid$=":id/${automationId}"]`).locator('visible=true').first();
  /** Sets something of the simulated phone. The application may just be starting anew. */
  const lever = async <Value>(work: (value: Value) => void, value: Value): Promise<void> =>
    page.evaluate(work as (value: unknown) => void, value).catch(() => undefined);
  /** Puts the application to the back or the front. Nothing of it can be read while another one is in front. */
  const turnTo = async (state: 'active' | 'background'): Promise<void> => {
    await lever((next) => window.phone.setAppState(next), state);
    isInHand = state === 'active';
    noteTurn();
    look();
  };
  return {
    page,
    diary,
    errors,
    slips,
    places,
    turns,
    id,
    lever,
    // Many may start at once.
    open: () => page.goto('/', { timeout: 30_000 }),
    close: async (): Promise<void> => {
      await page.goto(quietPage);
      shown = [];
      look();
    },
    tap: async (automationId: string): Promise<void> => {
      await id(automationId).click();
      if (isTrembling) await tapAgain(automationId);
    },
    /** The dialer opens over the application, and the person speaks for a while. */
    telephone: async (press: () => Promise<void>, ms: number): Promise<void> => {
      const countCalls = () => window.phone.events.filter(({ kind }) => kind === 'dial').length;
      const before = await page.evaluate(countCalls);
      await press();
      await page.waitForFunction(
        (count) => window.phone.events.filter(({ kind }) => kind === 'dial').length > count,
        before,
        { timeout: 15_000 },
      );
      await turnTo('background');
      await wait(ms);
      await turnTo('active');
    },
    type: (automationId: string, text: string) => id(automationId).fill(text),
    isThere: (automationId: string) => id(automationId).isVisible(),
    turnTo,
    setOnline: async (isNow: boolean): Promise<void> => {
      isOnline = isNow;
      noteTurn();
      if (isNow) network.mend();
      else network.cut();
      await lever((is) => {
        if (is) sessionStorage.removeItem('trial:isOffline');
        else sessionStorage.setItem('trial:isOffline', 'yes');
        window.dispatchEvent(new Event(is ? 'online' : 'offline'));
      }, isNow);
    },
    /** Without a position the phone doesn't know where it is. */
    move: async (position: Place | null): Promise<void> => {
      if (position) places.push(position);
      await context.setGeolocation(position);
    },
    /** Whether the application may know the position. */
    allowPosition: (isAllowed: boolean) =>
      context
        .clearPermissions()
        .then(() => context.grantPermissions(isAllowed ? permissions : ['notifications'])),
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
