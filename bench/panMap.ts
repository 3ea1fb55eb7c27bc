import { chromium, type Page } from '@playwright/test';

import { byId, connect, grantLocation } from '../e2e/fixtures';
import { mapScreen } from '../e2e/screens/map';
import { startSignedIn } from '../e2e/screens/startSignedIn';
import { findChromium } from '../scripts/findChromium';
import { median, takePhone, watchFrames } from './measure';

const points = 10_000;
const side = Math.sqrt(points);

/** Points all over the south of England, so many of them in clusters. */
const spreadAlerts = () =>
  Array.from({ length: points }, (_, index) => ({
    id: `p${index}`,
    title: `Event ${index}`,
    message: 'Keep away.',
    latitude: 50.8 + (Math.floor(index / side) / side) * 1.4,
    longitude: -1.5 + ((index % side) / side) * 2.8,
  }));

const openMap = async (page: Page, port: number): Promise<void> => {
  const backEnd = connect(port);
  await backEnd.data('communityAlerts', spreadAlerts());
  await grantLocation(page.context());
  const mia = { address: 'mia@ardenix.test', consoleUser: 'mia', workspace: 'ardenix' };
  await startSignedIn(page, backEnd, mia);
  await mapScreen(page).open();
  // The map of the home screen has such a button, too, until it has gone.
  await byId(page, 'btnLocalMe').last().click();
  await page.waitForFunction(() => Math.abs((window.phone.map?.zoom ?? 0) - 10) < 0.01);
};

/** A finger draws the map to and fro. */
const pan = async (page: Page): Promise<void> => {
  await page.mouse.move(200, 400);
  await page.mouse.down();
  for (let step = 0; step < 120; step += 1) {
    const turn = step % 60;
    await page.mouse.move(200 + 4 * (turn < 30 ? turn : 60 - turn), 400 + 5 * (turn < 30 ? turn : 60 - turn));
    await page.waitForTimeout(16);
  }
  await page.mouse.up();
};

/** Frames a second while the map moves. Without a graphics card the browser must be told to draw maps all the same. */
export const measureMap = async (port: number): Promise<number> => {
  const args = ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath: findChromium(), args });
  const page = await takePhone(browser, `http://ardenix.phone.alerts.localhost:${port}`);
  await openMap(page, port);
  const rates: number[] = [];
  for (let round = 0; round < 3; round += 1)
    rates.push((await watchFrames(page, () => pan(page))).framesPerSecond);
  await browser.close();
  return median(rates);
};
