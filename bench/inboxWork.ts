import type { Page } from '@playwright/test';

import { byId } from '../e2e/fixtures';

const searchMs = 700;

/** Turns the wheel over a list, there and back. */
export const scroll = async (page: Page): Promise<void> => {
  await byId(page, 'conAlertList').or(byId(page, 'conEventFeedList')).hover();
  for (let step = 0; step < 60; step += 1) {
    await page.mouse.wheel(0, step < 30 ? 240 : -240);
    await page.waitForTimeout(30);
  }
};

/** Types a text, letter after letter, and waits for what is found; then takes it back. */
export const search = async (page: Page): Promise<void> => {
  const text = 'alert 4';
  await byId(page, 'inpAlertSearchBar').focus();
  await page.keyboard.type(text, { delay: 100 });
  await page.waitForTimeout(searchMs);
  for (let left = text.length; left > 0; left -= 1) await page.keyboard.press('Backspace', { delay: 50 });
  await page.waitForTimeout(searchMs);
};
