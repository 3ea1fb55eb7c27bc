import type { FrameLocator, Page } from '@playwright/test';

import { byId } from '../fixtures';
import { signIn } from './signIn';

/** The web page that the application shows. */
export const portalPage = (phone: Page) => {
  const frame = phone.frameLocator('[data-testid$=":id/webPageView"] iframe');
  const page: FrameLocator = frame;
  return {
    page,
    view: byId(phone, 'webPageView'),
    userName: page.getByLabel('User name'),
    exit: byId(phone, 'txtWebPageExitFromSettings'),
    signIn: async (name: string): Promise<void> => {
      await page.getByLabel('User name').fill(name);
      await page.getByLabel('Password').fill('Password1!');
      await page.getByRole('button', { name: 'Sign in' }).click();
    },
  };
};

/** From the first start to the console's sign-in page. */
export const openConsole = async (phone: Page): Promise<void> => {
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await byId(phone, 'lnkUserName').click();
};
