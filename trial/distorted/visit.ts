import { mkdir, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Browser, Page, Response } from '@playwright/test';

import { grantLocation } from '../../e2e/fixtures';
import { startSignedIn } from '../../e2e/screens/startSignedIn';
import type { BackEnd } from '../../services/connect';
import { prepareWindow } from '../inPage';
import { hasWorked, leave } from '../person';
import { distortions } from './distortions';
import { type Tour, tours, visitors } from './tours';
import { createVisitor, type Visitor } from './visitor';

interface Wish {
  tour: string;
  /** The one whose answers are distorted: method and path, with stars for what differs from run to run. */
  request?: string;
  kind?: string;
}

/** The requests of a service that are alike have one name. */
const nameRequest = (method: string, url: string): string | undefined => {
  const path = /\/services\/[^/?]+\/([^?]*)/.exec(url)?.[1];
  return (
    path &&
    `${method} ${path
      .replace(/\/(?=[^/]*\d)[^/]+/g, '/*')
      .replace(/(countries|cities|accounts|places)\/[^/]+/g, '$1/*')}`
  );
};

const isAnswer = (response: Response): boolean =>
  response.request().method() !== 'OPTIONS' &&
  (/json/.test(response.headers()['content-type'] ?? '') || response.request().method() !== 'GET');

const distort = (page: Page, wanted: string, kind = ''): Promise<unknown> =>
  page.route(/\/services\//, async (route) => {
    const request = route.request();
    if (nameRequest(request.method(), request.url()) !== wanted) return route.fallback();
    // Node doesn't know the names under localhost.
    const url = request.url().replace(/\/\/[^/:]+/, '//127.0.0.1');
    const response = await route.fetch({ url }).catch(() => undefined);
    if (!response) return route.abort();
    const body: unknown = await response.json().catch(() => undefined);
    return route.fulfill({ response, ...distortions[kind]?.(body) });
  });

const watchErrors = (page: Page): string[] => {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => {
    if (message.text().startsWith('ErrorBoundary')) errors.push(message.text().replace(/\s+/g, ' '));
  });
  return errors;
};

const longestSpinMs = 9000;

const isBlank = (page: Page): Promise<boolean> =>
  page.evaluate(() => !document.body.innerText.trim() && !document.querySelector('[role=button]'));

const turnsForEver = async (page: Page): Promise<boolean> => {
  const spinner = page.getByRole('progressbar').filter({ visible: true }).first();
  return (
    (await spinner.isVisible()) &&
    !(await hasWorked(spinner.waitFor({ state: 'hidden', timeout: longestSpinMs })))
  );
};

/** From wherever the tour has ended. */
const findsHelp = async ({ page, find, press }: Visitor): Promise<boolean> => {
  await page.keyboard.press('Escape');
  for (let step = 0; step < 6 && !(await press(find('imgBottomNavHome'), 1000)); step += 1)
    if (!(await press(page.getByRole('button', { name: 'OK', exact: true }), 500))) await leave({ page });
  return hasWorked(find('conSOSSlider').waitFor({ timeout: 4000 }));
};

/** Who doesn't get in can't call for help there, but reads that something is wrong. */
const readsWhy = ({ page }: Visitor, { who }: Tour): Promise<boolean> | false =>
  !who && page.getByRole('alert').first().isVisible();

/** What nobody may meet, whatever a service answers. */
const judge = async (visitor: Visitor, tour: Tour): Promise<string[]> => [
  ...((await isBlank(visitor.page)) ? ['a blank screen'] : []),
  ...((await turnsForEver(visitor.page)) ? ['turns for ever'] : []),
  ...((await readsWhy(visitor, tour)) || (await findsHelp(visitor)) ? [] : ['no way to the SOS']),
];

const openPhone = async (browser: Browser, { port }: BackEnd, { who }: Tour): Promise<Page> => {
  const brand = who ? visitors[who].brand : 'halvern';
  const context = await browser.newContext({
    baseURL: `http://${brand}.phone.alerts.localhost:${port}`,
    viewport: { width: 412, height: 892 },
    locale: 'en-US',
    timezoneId: 'Europe/London',
  });
  // `tsx` keeps the names of functions by this one, which a page doesn't have.
  await context.addInitScript('globalThis.__name = (work) => work');
  await context.addInitScript(prepareWindow);
  await grantLocation(context);
  return context.newPage();
};

/** A start that misses an answer may never come to its rest. */
const longestStartMs = 12_000;

const start = async (page: Page, backEnd: BackEnd, { who }: Tour): Promise<void> => {
  if (who)
    await Promise.race([
      hasWorked(startSignedIn(page, backEnd, visitors[who])),
      page.waitForTimeout(longestStartMs),
    ]);
};

export interface Visited {
  /** The requests whose answers can be distorted. */
  atStart: string[];
  onTheWay: string[];
  /** What nobody may meet. */
  found: string[];
}

const keepPicture = async (picture: Buffer, title: string): Promise<void> => {
  const folder = join(tmpdir(), 'distorted-pictures');
  await mkdir(folder, { recursive: true });
  await writeFile(join(folder, `${title.replace(/[^\w]+/g, '-')}.png`), picture);
};

/** One tour on a phone of its own. */
export const visit = async (browser: Browser, backEnd: BackEnd, wish: Wish): Promise<Visited> => {
  const tour = tours[wish.tour] as Tour;
  await backEnd.reset();
  const page = await openPhone(browser, backEnd, tour);
  const errors = watchErrors(page);
  const asked = new Set<string>();
  page.on('response', (response) => {
    const request = nameRequest(response.request().method(), response.url());
    if (request && isAnswer(response)) asked.add(request);
  });
  if (wish.request) await distort(page, wish.request, wish.kind);
  const visitor = createVisitor(page);
  await start(page, backEnd, tour);
  const atStart = [...asked];
  await hasWorked(tour.walk(visitor));
  // Whoever has phoned somebody comes back.
  await hasWorked(page.evaluate(() => window.phone.setAppState('active')));
  const picture = await page.screenshot();
  const found = [...(await judge(visitor, tour)), ...new Set(errors.map((error) => error.slice(0, 160)))];
  if (found.length > 0) await keepPicture(picture, Object.values(wish).join(' '));
  await page.context().close();
  return { atStart, onTheWay: [...asked].filter((request) => !atStart.includes(request)), found };
};
