import type { Browser, Page } from '@playwright/test';

import { byId } from '../e2e/fixtures';
import { takePhone } from './measure';

/** A list of the blank application, on the screen: nothing but texts. */
export const openPlainList = async (browser: Browser, blank: string, count: number): Promise<Page> => {
  const page = await takePhone(browser, blank);
  await page.goto(`/?rows=${count}`);
  await byId(page, 'conAlertList').getByText('Row 0', { exact: true }).waitFor();
  return page;
};
