import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import type { Browser, BrowserContextOptions, CDPSession, Page } from '@playwright/test';

const slowdown = 4;
const inPage = readFileSync(join(__dirname, 'inPage.js'), 'utf8');

declare global {
  interface Window {
    bench: { shownMs: Record<string, number>; longestFrameMs: number; frames: number; watchFrames(): void };
  }
}

/** What a start leads to. */
const contents = {
  blank: '[data-testid="first"]',
  signIn: '[data-testid$=":id/inpWorkspace"]',
  newestAlert: '[data-testid$=":id/txtNewAlertCardTitle"]',
  alert: '[data-testid$=":id/txtDescription"]',
  emergencyNumber: '[data-testid$=":id/btnSOS0"]',
};
type Content = keyof typeof contents;

export const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** A phone with its storage: as new, or as it was left. */
export const takePhone = async (
  browser: Browser,
  baseURL: string,
  storageState?: BrowserContextOptions['storageState'],
): Promise<Page> => {
  const viewport = { width: 412, height: 892 };
  const context = await browser.newContext({ baseURL, viewport, locale: 'en-US', storageState });
  const page = await context.newPage();
  await page.addInitScript(`${inPage}; bench.watchFor(${JSON.stringify(contents)});`);
  return page;
};

export const slowDown = async (page: Page): Promise<CDPSession> => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return session;
};

const goHome = (page: Page): Promise<unknown> => page.goto('/', { waitUntil: 'commit' });

/** The milliseconds from the start of the application to the frame that shows the content. */
export const timeStart = async (page: Page, content: Content, start = goHome): Promise<number> => {
  const session = await slowDown(page);
  await Promise.all([page.waitForEvent('domcontentloaded'), start(page)]);
  const shown = await page.waitForFunction((name) => window.bench.shownMs[name], content);
  await session.detach();
  return Number(await shown.jsonValue());
};

export interface FirstStart {
  ms: number;
  codeBytes: number;
  heapBytes: number;
}

const heapOf = async (page: Page): Promise<number> => {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.enable');
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize;
};

/** A start with nothing in the browser's cache: its time, the code that it needs, the memory that is left in use. */
export const measureFirstStart = async (page: Page, content: Content): Promise<FirstStart> => {
  const bodies: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() !== 'script') return;
    const body = response.body();
    // Code that is fetched ahead can still be on its way when the page closes.
    body.catch(() => undefined);
    bodies.push(body);
  });
  const ms = await timeStart(page, content);
  const code = await Promise.all(bodies.splice(0));
  const heapBytes = await heapOf(page);
  await page.context().close();
  return { ms, heapBytes, codeBytes: code.reduce((sum, body) => sum + gzipSync(body).length, 0) };
};

/** The frames while a work goes on: the longest time between two, and how many there are in a second. */
export const watchFrames = async (page: Page, work: () => Promise<void>) => {
  const session = await slowDown(page);
  await page.evaluate(() => window.bench.watchFrames());
  await page.waitForTimeout(500);
  const start = await page.evaluate(() => {
    Object.assign(window.bench, { longestFrameMs: 0, frames: 0 });
    return performance.now();
  });
  await work();
  const { longestFrameMs, frames, end } = await page.evaluate(() => ({
    ...window.bench,
    end: performance.now(),
  }));
  await session.detach();
  return { longestFrameMs, framesPerSecond: (frames * 1000) / (end - start) };
};

const refreshMs = 1000 / 60;

/** A screen shows each picture for a whole number of refreshes. */
export const longestFrame = async (page: Page, work: () => Promise<void>): Promise<number> =>
  Math.round((await watchFrames(page, work)).longestFrameMs / refreshMs) * refreshMs;
