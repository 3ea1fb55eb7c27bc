/*
 * Gives the back end its alerts, signs in on a new phone and opens the inbox, returning once a
 * first alert is visible. The caller closes the context.
 */
import type { Browser, Page } from '@playwright/test';

import { byId, connect } from '../e2e/fixtures';
import { startSignedIn } from '../e2e/screens/startSignedIn';
import { takePhone } from './measure';

const minute = 60_000;

/** The inbox of somebody with that many alerts, on the screen. */
export const openInbox = async (browser: Browser, port: number, count: number): Promise<Page> => {
  const backEnd = connect(port);
  // Rows 0, 9, 18 and so on are unread. At seven minutes apart, 5000 alerts reach back about 24
  // days.
  const alerts = Array.from({ length: count }, (_, index) => ({
    id: `b${index}`,
    title: `Alert ${index}`,
    message: `Alert ${index}: keep away from the north entrance until the fire brigade has left.`,
    sentOn: new Date(Date.now() - index * 7 * minute).toISOString(),
    read: index % 9 !== 0,
  }));
  await backEnd.data('alerts', alerts);
  const page = await takePhone(browser, `http://halvern.phone.alerts.localhost:${port}`);
  await startSignedIn(page, backEnd);
  await byId(page, 'imgBottomNavInbox').click();
  await byId(page, 'conAlert').first().waitFor();
  return page;
};
