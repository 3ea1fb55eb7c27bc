import { expect, type Locator, type Page } from '@playwright/test';

/** The raised button of the tab bar covers so much of the cards. */
const tabBarHeight = 84;

/** A control on the cards may lie below the edge of the screen: whoever turns to it by the keyboard draws it up. */
export const drawUp = (phone: Page, control: Locator): Promise<void> =>
  expect(async () => {
    await phone.keyboard.press('Tab');
    await control.focus({ timeout: 1000 });
    const { y = Infinity, height = 0 } = (await control.boundingBox()) ?? {};
    expect(y + height).toBeLessThanOrEqual((phone.viewportSize()?.height ?? 0) - tabBarHeight);
  }).toPass();
