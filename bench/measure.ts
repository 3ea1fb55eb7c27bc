import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import type { Browser, CDPSession, Page } from '@playwright/test';

const slowdown = 4;
const inPage = readFileSync(join(__dirname, 'inPage.js'), 'utf8');

export interface Start {
  firstScreenMs: number;
  codeBytes: number;
  heapBytes: number;
}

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

const storing = (entries: Record<string, string>): string =>
  `Object.entries(${JSON.stringify(entries)}).forEach((entry) => localStorage.setItem(...entry));`;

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
    if (response.request().resourceType() !== 'script') return;
    const body = response.body();
    // Code that is fetched ahead can still be on its way when the page closes.
    body.catch(() => undefined);
    bodies.push(body);
  });
  await page.addInitScript(`${inPage}; ${storing(storage)} bench.watchFor(${JSON.stringify(selector)});`);
  const session = await slowDown(page);
  await page.goto(url, { waitUntil: 'commit' });
  const firstScreen = await page.waitForFunction('bench.firstScreenMs');
  const code = await Promise.all(bodies.splice(0));
  const heapBytes = await heapOf(session);
  const firstScreenMs = Number(await firstScreen.jsonValue());
  await context.close();
  return { firstScreenMs, heapBytes, codeBytes: code.reduce((sum, body) => sum + gzipSync(body).length, 0) };
};

export const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** The longest time between two frames while a work goes on. */
export const longestFrame = async (page: Page, work: () => Promise<void>): Promise<number> => {
  const session = await slowDown(page);
  await page.evaluate(inPage);
  await page.evaluate('bench.watchFrames()');
  await page.waitForTimeout(500);
  await page.evaluate('bench.longestFrameMs = 0');
  await work();
  const longest = Number(await page.evaluate('bench.longestFrameMs'));
  await session.detach();
  return longest;
};
