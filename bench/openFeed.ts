/*
 * Fills the back end with generated community alerts, then starts a phone and opens its events
 * screen. The data goes in before the start, so the first load finds it. The caller has to close
 * the page's context.
 */
import type { Browser, Page } from '@playwright/test';

import { byId, connect } from '../e2e/fixtures';
import { events, startInCommunity } from '../e2e/screens/events';
import { takePhone } from './measure';

const minute = 60_000;

/** The feed of somebody around whom that many things happen, on the screen. */
export const openFeed = async (browser: Browser, port: number, count: number): Promise<Page> => {
  const backEnd = connect(port);
  // Expiry repeats every 60 rows: row 0 ended ten minutes ago, row 59 ends in 49 minutes. Places
  // repeat after 630 rows, the least common multiple of 70 and 90.
  const alerts = Array.from({ length: count }, (_, index) => ({
    id: `f${index}`,
    title: `Event ${index}: streets closed around the river`,
    message: 'Keep away.',
    alertType: index % 5 ? 'General' : 'Emergency',
    sentOn: new Date(Date.now() - index * minute).toISOString(),
    expiration: new Date(Date.now() + ((index % 60) - 10) * minute).toISOString(),
    latitude: 51.5 + (index % 70) / 1000,
    longitude: -0.13 + (index % 90) / 1000,
    areaName: 'London',
    countryCode: 'GB',
  }));
  await backEnd.data('communityAlerts', alerts);
  const page = await takePhone(browser, `http://ardenix.phone.alerts.localhost:${port}`);
  await startInCommunity(page, backEnd);
  await events(page).open();
  await byId(page, 'conEvent').first().waitFor();
  return page;
};
