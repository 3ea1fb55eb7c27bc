import type { Browser, Page } from '@playwright/test';

import { byId, connect } from '../e2e/fixtures';
import { startSignedIn } from '../e2e/screens/startSignedIn';
import { type FirstStart, measureFirstStart, median, takePhone, timeStart } from './measure';

/** So many that a busy second weighs little. */
const rounds = 15;

export interface Places {
  /** The addresses of the application and of the blank one, which is measured in turn: a busy moment hits both. */
  own: string;
  blank: string;
  /** The port of the services. */
  port: number;
}

/** Each round gives one value for each name. The first round fills the caches of servers and browser. */
const repeat = async <Values extends object>(round: () => Promise<Values>): Promise<Values[]> => {
  await round();
  const values: Values[] = [];
  while (values.length < rounds) values.push(await round());
  return values;
};

/** A phone as on the second day: the onboarding is done, nobody is signed in. */
const secondDay = async (browser: Browser, own: string) => {
  const phone = await takePhone(browser, own);
  await phone.goto('/');
  await byId(phone, 'btnAllowAccess').click();
  await byId(phone, 'inpWorkspace').waitFor();
  const storage = await phone.context().storageState();
  await phone.context().close();
  return storage;
};

/** Signed out, with nothing in the browser's cache. */
export const measureFirstScreen = async (browser: Browser, { own, blank }: Places) => {
  const storage = await secondDay(browser, own);
  const starts = await repeat(async () => ({
    blank: await measureFirstStart(await takePhone(browser, blank), 'blank'),
    own: await measureFirstStart(await takePhone(browser, own, storage), 'signIn'),
  }));
  const ofOwn = (read: (start: FirstStart) => number) => median(starts.map((start) => read(start.own)));
  return {
    ratio: median(starts.map((start) => start.own.ms / start.blank.ms)),
    codeBytes: ofOwn(({ codeBytes }) => codeBytes),
    heapBytes: ofOwn(({ heapBytes }) => heapBytes),
  };
};

const settleMs = 500;

/** In a moment: the tap ends the page that is asked for it. */
const tapNotification = (phone: Page): Promise<void> =>
  phone.evaluate(() => void setTimeout(() => window.phone.startByNotification(0)));

/** Signed in, opened again, as people do it every day: from the icon, and by a tap on a notification. */
export const measureReturns = async (browser: Browser, { own, blank, port }: Places) => {
  const backEnd = connect(port);
  const [phone, blankPhone] = [await takePhone(browser, own), await takePhone(browser, blank)];
  await startSignedIn(phone, backEnd);
  await blankPhone.goto('/');
  const receive = async () => {
    await phone.waitForTimeout(settleMs);
    await backEnd.push({ pushPayload: { notificationId: 'A7', message: 'Leave the building' } });
    await phone.waitForFunction(() => window.phone.notifications.length > 0);
    await phone.waitForTimeout(settleMs);
  };
  const starts = await repeat(async () => {
    const blankMs = await timeStart(blankPhone, 'blank');
    const homeMs = await timeStart(phone, 'newestAlert');
    await receive();
    const alertMs = await timeStart(phone, 'alert', tapNotification);
    return { home: homeMs / blankMs, alert: alertMs / blankMs };
  });
  await Promise.all([phone.context().close(), blankPhone.context().close()]);
  return { home: median(starts.map(({ home }) => home)), alert: median(starts.map(({ alert }) => alert)) };
};
