import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { signIn } from './signIn';

/** The web page that the application shows. */
export const portalPage = (phone: Page) => {
  const page = phone.frameLocator('[data-testid$=":id/webPageView"] iframe');
  const waits = byId(phone, 'loadingIndicator');
  /** Until then it may still load anew, in another language. */
  const isReady = async (): Promise<void> => {
    await page.locator('form').waitFor();
    await expect(waits).toBeHidden();
  };
  return {
    page,
    isReady,
    view: byId(phone, 'webPageView'),
    userName: page.getByLabel('User name'),
    exit: byId(phone, 'btnArdenixWebPageExitFromSettings'),
    /** As by a link of the page. */
    follow: (address: string): Promise<void> =>
      page.locator('body').evaluate((_, to) => void setTimeout(() => location.assign(to)), address),
    signIn: async (name: string, password = 'Password1!'): Promise<void> => {
      await isReady();
      await page.getByLabel('User name').fill(name);
      await page.getByLabel('Password').fill(password);
      await page.getByRole('button', { name: 'Sign in' }).click();
    },
  };
};

/** What the portals' pages keep of a signed-in person, in all of this phone's storage. */
export const keptByPages = async (phone: Page): Promise<string[]> => {
  const { cookies, origins } = await phone.context().storageState();
  const stored = origins.flatMap(({ localStorage }) => localStorage);
  return [...cookies, ...stored].map(({ name }) => name).filter((name) => /session$|^oidc/.test(name));
};

/** From the first start to the console's sign-in page. */
export const openConsole = async (phone: Page): Promise<void> => {
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await byId(phone, 'lnkUserName').click();
};
