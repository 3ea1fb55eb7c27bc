/*
 * Times a swiped SOS in one signed-in, slowed-down phone over several rounds and gives the median.
 * The page keeps both moments in window.bench.shownMs: a mouseup listener writes the swipe, and
 * the watcher installed by takePhone writes the number's first frame. Each round must clear them
 * before it swipes.
 */
import type { Browser, Page } from '@playwright/test';

import { connect, grantLocation } from '../e2e/fixtures';
import { sos } from '../e2e/screens/safety';
import { startSignedIn } from '../e2e/screens/startSignedIn';
import { median, slowDown, takePhone } from './measure';

const rounds = 7;
/** For so long the application reads no other position. */
const freshMs = 2100;

/** Notes when the finger leaves the screen. */
const watchSwipe = (): void =>
  window.addEventListener('mouseup', () => (window.bench.shownMs.swipe = performance.now()), true);

const forgetTimes = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    // They are deleted, not set to zero, because the watcher skips a name that is already there.
    for (const name of ['swipe', 'emergencyNumber']) delete window.bench.shownMs[name];
  });

/** The milliseconds from the swipe to the frame with a number to call. */
export const measureCallForHelp = async (browser: Browser, port: number): Promise<number> => {
  const backEnd = connect(port);
  const phone = await takePhone(browser, `http://halvern.phone.alerts.localhost:${port}`);
  await grantLocation(phone.context());
  await phone.addInitScript(watchSwipe);
  await backEnd.reply({ method: 'GET', path: '/sos/emergencyNumber', body: { result: null }, times: 99 });
  await startSignedIn(phone, backEnd);
  await slowDown(phone);
  const help = sos(phone);
  const times: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    await phone.waitForTimeout(freshMs);
    await forgetTimes(phone);
    await help.swipe();
    const shown = await phone.waitForFunction(() => {
      const { swipe, emergencyNumber } = window.bench.shownMs;
      // The watcher stores 0 until the frame is drawn, which keeps this waiting. The object keeps
      // even a difference of 0 truthy.
      return swipe && emergencyNumber && { ms: emergencyNumber - swipe };
    });
    times.push(((await shown.jsonValue()) as { ms: number }).ms);
    await help.cancel.click();
  }
  await phone.context().close();
  return median(times);
};
