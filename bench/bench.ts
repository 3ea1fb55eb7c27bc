import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { type Browser, chromium, type Page } from '@playwright/test';

import { exportWeb } from '../scripts/exportWeb';
import { findChromium } from '../scripts/findChromium';
import { run } from '../scripts/run';
import { startServices } from '../services/startServices';
import { scroll, search } from './inboxWork';
import { longestFrame, measureStart, median, type Start } from './measure';
import { openInbox } from './openInbox';
import { serveFolder } from './serveFolder';

const megabyte = 1024 * 1024;
const rounds = 7;

interface Row {
  name: string;
  value: number;
  unit: string;
  goal: number;
}

/** A start as on the second day: the onboarding is done, nobody is signed in. */
const secondDay = { NOTIFICATION_ONBOARDING_DONE: 'true', LOCATION_ONBOARDING_DONE: 'true' };

const exportBlank = async (): Promise<void> => {
  const { code, output } = await run(
    'cd bench/blank && npx expo export --platform web --output-dir ../../dist/blank',
    {
      quiet: true,
    },
  );
  if (code !== 0) throw new Error(`The blank application could not be exported:\n${output}`);
};

const androidBundleBytes = async (): Promise<number> => {
  const folder = 'dist/android';
  const { code, output } = await run(`npx expo export --platform android --output-dir ${folder}`, {
    quiet: true,
  });
  if (code !== 0) throw new Error(`The Android export failed:\n${output}`);
  const bundles = join(folder, '_expo/static/js/android');
  return readdirSync(bundles).reduce((sum, name) => sum + statSync(join(bundles, name)).size, 0);
};

/** Both applications in turn, so that a busy moment of the machine hits both. */
const measureStarts = async (browser: Browser, own: string, blank: string) => {
  const starts: { own: Start; blank: Start }[] = [];
  for (let round = 0; round <= rounds; round += 1) {
    starts.push({
      blank: await measureStart(browser, blank, '[data-testid="first"]'),
      own: await measureStart(browser, own, '[data-testid$=":id/inpWorkspace"]', secondDay),
    });
  }
  // The first round fills the caches of the servers and the browser.
  return starts.slice(1);
};

const measureInbox = async (
  browser: Browser,
  port: number,
  { count, work }: { count: number; work: (page: Page) => Promise<void> },
): Promise<number> => {
  const page = await openInbox(browser, port, count);
  const frames: number[] = [];
  for (let round = 0; round < 3; round += 1) frames.push(await longestFrame(page, () => work(page)));
  await page.context().close();
  return median(frames);
};

const inboxes = [
  { count: 100, name: 'scrolling', work: scroll },
  { count: 10_000, name: 'scrolling', work: scroll },
  { count: 5000, name: 'typing in the search field', work: search },
];

const print = (rows: Row[]): void => {
  rows.forEach(({ name, value, unit, goal }) => {
    const mark = value <= goal ? '✓' : '✗';
    console.log(`${mark} ${name.padEnd(52)} ${value.toFixed(1).padStart(7)} ${unit} (goal: at most ${goal})`);
  });
  if (rows.some(({ value, goal }) => value > goal)) process.exitCode = 1;
};

const main = async (): Promise<void> => {
  await Promise.all([exportWeb(), exportBlank()]);
  const androidBytes = await androidBundleBytes();
  const services = await startServices({ port: 0 });
  const blank = await serveFolder('dist/blank');
  const browser = await chromium.launch({ executablePath: findChromium() });
  const own = `http://halvern.phone.alerts.localhost:${services.port}/`;
  const starts = await measureStarts(browser, own, `http://localhost:${blank.port}/`);
  const inboxRows: Row[] = [];
  for (const { name, ...inbox } of inboxes) {
    const value = await measureInbox(browser, services.port, inbox);
    inboxRows.push({ name: `${name}, ${inbox.count} alerts, longest frame`, value, unit: 'ms', goal: 50 });
  }
  await browser.close();
  await Promise.all([services.close(), blank.close()]);
  const of = (read: (start: { own: Start; blank: Start }) => number) => median(starts.map(read));
  print([
    {
      name: 'first screen, signed out, against a blank application',
      value: of((start) => start.own.firstScreenMs / start.blank.firstScreenMs),
      unit: 'times',
      goal: 3,
    },
    {
      name: 'code loaded at the start',
      value: of((s) => s.own.codeBytes) / 1024,
      unit: 'KB gzip',
      goal: 350,
    },
    { name: 'memory after the start', value: of((s) => s.own.heapBytes) / megabyte, unit: 'MiB', goal: 6 },
    { name: 'Android bundle', value: androidBytes / 1e6, unit: 'MB', goal: 7 },
    ...inboxRows,
  ]);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
