import { gzipSync } from 'node:zlib';

import type { Browser, CDPSession, Page } from '@playwright/test';

export const slowdown = 4;

export interface Start {
  firstScreenMs: number;
  codeBytes: number;
  heapBytes: number;
}

/** Runs in the page before everything else: notes the moment at which the first frame with the element is drawn. */
const watchFor = (selector: string): void => {
  const look = () => {
    if (document.querySelector(selector)) {
      requestAnimationFrame(() => {
        (window as unknown as { firstScreen: number }).firstScreen = performance.now();
      });
    } else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};

const slowDown = async (page: Page): Promise<CDPSession> => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return session;
};

const heapOf = async (session: CDPSession): Promise<number> => {
  await session.send('HeapProfiler.enable');
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize;
};

/** One cold start: the time to the first screen, the code that it needed, the memory that is left in use. */
export const measureStart = async (
  browser: Browser,
  url: string,
  selector: string,
  storage: Record<string, string> = {},
): Promise<Start> => {
  const context = await browser.newContext({ viewport: { width: 412, height: 892 }, locale: 'en-US' });
  const page = await context.newPage();
  const bodies: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') bodies.push(response.body());
  });
  await page.addInitScript((entries) => {
    Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value));
  }, storage);
  await page.addInitScript(watchFor, selector);
  const session = await slowDown(page);
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'firstScreen' in window);
  const code = await Promise.all(bodies.splice(0));
  const firstScreenMs = await page.evaluate(() => (window as unknown as { firstScreen: number }).firstScreen);
  const heapBytes = await heapOf(session);
  await context.close();
  return { firstScreenMs, heapBytes, codeBytes: code.reduce((sum, body) => sum + gzipSync(body).length, 0) };
};

export const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** The longest time between two frames while the wheel turns over a list. */
export const longestFrame = async (page: Page, selector: string): Promise<number> => {
  await slowDown(page);
  await page.locator(selector).hover();
  await page.evaluate(() => {
    const state = { longest: 0, last: performance.now() };
    const frame = (now: number) => {
      state.longest = Math.max(state.longest, now - state.last);
      state.last = now;
      requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
    (window as unknown as { frames: typeof state }).frames = state;
  });
  await page.waitForTimeout(500);
  await page.evaluate(() => {
    (window as unknown as { frames: { longest: number } }).frames.longest = 0;
  });
  for (let step = 0; step < 60; step += 1) {
    await page.mouse.wheel(0, 240);
    await page.waitForTimeout(30);
  }
  return page.evaluate(() => (window as unknown as { frames: { longest: number } }).frames.longest);
};
