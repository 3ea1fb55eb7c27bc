/*
 * Builds the application for web and Android along with a blank web application, then measures
 * starts, lists, the call for help and the map in a browser. Each measurement becomes a row with
 * its goal; the rows are printed together at the end, and one missed goal makes the exit code 1.
 * Measurements run one after another, so that none takes processor time from another. The paths
 * are relative, so the working directory has to be the root of the repository.
 */
import { statSync } from 'node:fs';

import { type Browser, chromium, type Page } from '@playwright/test';

import { androidBuild, exportAndroid } from '../scripts/exportAndroid';
import { exportWeb } from '../scripts/exportWeb';
import { findChromium } from '../scripts/findChromium';
import { run } from '../scripts/run';
import { startServices } from '../services/startServices';
import { measureCallForHelp } from './callForHelp';
import { scroll, search } from './inboxWork';
import { longestFrame, median } from './measure';
import { openFeed } from './openFeed';
import { openInbox } from './openInbox';
import { openPlainList } from './openPlainList';
import { measureMap } from './panMap';
import { serveFolder } from './serveFolder';
import { measureFirstScreen, measureReturns, type Places } from './starts';
import { watchMachine } from './watchMachine';

const megabyte = 1024 * 1024;

interface Row {
  name: string;
  value: number;
  unit: string;
  /** At most this, unless told otherwise. */
  goal: number;
  isAtLeast?: boolean;
}

/**
 * The goal itself still counts as met, in both directions: 45 frames a second pass a goal of at
 * least 45. NaN fails either comparison.
 */
const isMet = ({ value, goal, isAtLeast }: Row): boolean => (isAtLeast ? value >= goal : value <= goal);

/**
 * The output folder is relative to bench/blank after the cd, so the files land in the dist/blank
 * that main serves. A failed export throws, because the later ratios would have nothing to be
 * compared with.
 */
const exportBlank = async (): Promise<void> => {
  const { code, output } = await run(
    'cd bench/blank && npx expo export --platform web --output-dir ../../dist/blank',
    { quiet: true },
  );
  if (code !== 0) throw new Error(`The blank application could not be exported:\n${output}`);
};

/** Times are compared with a blank application in the same run: milliseconds differ from hour to hour. */
const startRows = async (browser: Browser, places: Places): Promise<Row[]> => {
  const { alert, home } = await measureReturns(browser, places);
  const { ratio, codeBytes, heapBytes } = await measureFirstScreen(browser, places);
  const unit = 'times blank';
  return [
    { name: 'tap on a notification, application closed → its text', value: alert, unit, goal: 3.5 },
    { name: 'start, signed in → home with its newest alert', value: home, unit, goal: 3 },
    { name: 'first screen, signed out', value: ratio, unit, goal: 3 },
    { name: 'code loaded at the start', value: codeBytes / 1024, unit: 'KB gzip', goal: 500 },
    { name: 'memory after the start', value: heapBytes / megabyte, unit: 'MiB', goal: 6 },
  ];
};

/**
 * Whatever open returns must already show its rows, since work starts on it at once. The same work
 * also runs on the plain list, so it may use only ids that both pages have.
 */
interface List {
  name: string;
  open: (browser: Browser, port: number, count: number) => Promise<Page>;
  count: number;
  work: (page: Page) => Promise<void>;
}

const lists: readonly List[] = [
  { name: 'scrolling, 100 alerts', open: openInbox, count: 100, work: scroll },
  { name: 'scrolling, 10000 alerts', open: openInbox, count: 10_000, work: scroll },
  { name: 'typing in the search field, 5000 alerts', open: openInbox, count: 5000, work: search },
  { name: 'scrolling, 5000 events', open: openFeed, count: 5000, work: scroll },
];

/** A plain list that is faster makes no other one slower: on a quiet machine the goal is 50 ms. */
const fastestMs = 25;

/** Both are measured in turn: a busy moment hits both. */
const compareList = async (
  browser: Browser,
  { blank, port }: Places,
  { open, count, work }: List,
): Promise<number> => {
  // The awaits in this array run in order, so the second page starts loading only after the first
  // is ready.
  const [own, plain] = [await open(browser, port, count), await openPlainList(browser, blank, count)];
  const ratios: number[] = [];
  for (let round = 0; round < 5; round += 1) {
    const plainMs = await longestFrame(plain, () => work(plain));
    // The floor keeps a very fast plain list from inflating the ratio. With a plain frame of 16.7
    // ms and an own frame of 33.3 ms, the result is 33.3 / 25 = 1.33 instead of 2.
    ratios.push((await longestFrame(own, () => work(own))) / Math.max(plainMs, fastestMs));
  }
  // Both pages go on counting frames until they are closed, which would burden the next list.
  await Promise.all([own.context().close(), plain.context().close()]);
  return median(ratios);
};

/** Frames are compared with those of a plain list of as many rows, as starts are with a blank application. */
const listRows = async (browser: Browser, places: Places): Promise<Row[]> => {
  const rows: Row[] = [];
  for (const list of lists) {
    const value = await compareList(browser, places, list);
    rows.push({ name: `${list.name}, longest frame`, value, unit: 'times a plain list', goal: 2 });
  }
  return rows;
};

/**
 * The goal is in plain milliseconds, not a ratio, and holds for a processor slowed down fourfold
 * by the measurement.
 */
const helpRow = async (browser: Browser, port: number): Promise<Row> => ({
  name: 'SOS swiped → a number to call',
  value: await measureCallForHelp(browser, port),
  unit: 'ms',
  goal: 300,
});

/**
 * No browser is passed in: measureMap launches its own, with the flags that maps need.
 */
const mapRow = async (port: number): Promise<Row> => ({
  name: 'map with 10,000 clustered points, panning',
  value: await measureMap(port),
  unit: 'frames a second',
  goal: 45,
  isAtLeast: true,
});

/**
 * The mark is set by the exact value, but the text is rounded: 3.504 against a goal of at most 3.5
 * prints as 3.50 with ✗.
 */
const print = (row: Row): void => {
  const { name, value, unit, goal, isAtLeast } = row;
  const mark = isMet(row) ? '✓' : '✗';
  const limit = `goal: at ${isAtLeast ? 'least' : 'most'} ${goal}`;
  console.log(`${mark} ${name.padEnd(54)} ${value.toFixed(2).padStart(7)} ${unit} (${limit})`);
};

const main = async (): Promise<void> => {
  await Promise.all([exportWeb(), exportBlank()]);
  await exportAndroid();
  // The size can be read only after the Android export. It is divided by 1e6, while the memory row
  // uses 1024 * 1024.
  const androidBytes = statSync(androidBuild.bytecode).size;
  const bundle = { name: 'Android bundle', value: androidBytes / 1e6, unit: 'MB', goal: 7 };
  const services = await startServices({ port: 0 });
  const blank = await serveFolder('dist/blank');
  const browser = await chromium.launch({ executablePath: findChromium() });
  const { port } = services;
  const own = `http://halvern.phone.alerts.localhost:${port}`;
  const places = { own, blank: `http://localhost:${blank.port}`, port };
  // The watch begins after the builds and is asked right after the last measurement, so it spans
  // just the time that matters. Its doubt is printed but does not change the exit code.
  const findDoubt = watchMachine();
  const starts = await startRows(browser, places);
  const rows = [
    ...starts,
    bundle,
    ...(await listRows(browser, places)),
    await helpRow(browser, port),
    await mapRow(port),
  ];
  const doubt = findDoubt();
  await browser.close();
  await Promise.all([services.close(), blank.close()]);
  rows.forEach(print);
  if (doubt) console.log(doubt);
  // Setting the code, instead of exiting here, lets the printed rows be written out before the
  // process ends by itself.
  if (!rows.every(isMet)) process.exitCode = 1;
};

// After a failure the browser and servers may still be open and would keep the process alive, so
// it is ended explicitly.
main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
