import type { Browser, Page } from '@playwright/test';

import { connect, grantLocation } from '../e2e/fixtures';
import { sos } from '../e2e/screens/safety';
import { startSignedIn } from '../e2e/screens/startSignedIn';
import { median, slowDown, takePhone } from './measure';

const rounds = 7;
/** For so long the application takes a position for the present one. */
const freshMs = 2100;

/** Notes when the browser tells a position. */
const watchPosition = (): void => {
  const { geolocation } = navigator;
  const read = geolocation.getCurrentPosition.bind(geolocation);
  geolocation.getCurrentPosition = (found, ...rest) =>
    read(
      (position) => {
        window.bench.shownMs.position = performance.now();
        found(position);
      },
      ...rest,
    );
};

const forgetTimes = (phone: Page): Promise<void> =>
  phone.evaluate(() => {
    for (const name of ['position', 'emergencyNumber']) delete window.bench.shownMs[name];
  });

/** The milliseconds from the phone's position to the frame with a number to call, after the SOS was swiped. */
export const measureCallForHelp = async (browser: Browser, port: number): Promise<number> => {
  const backEnd = connect(port);
  const phone = await takePhone(browser, `http://halvern.phone.alerts.localhost:${port}`);
  await grantLocation(phone.context());
  await phone.addInitScript(watchPosition);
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
      const { position, emergencyNumber } = window.bench.shownMs;
      return position && emergencyNumber && { ms: emergencyNumber - position };
    });
    times.push(((await shown.jsonValue()) as { ms: number }).ms);
    await help.cancel.click();
  }
  await phone.context().close();
  return median(times);
};
