/*
 * Opens another page in the given context, signs in to the console as sam and returns that page
 * with the means to send an alert and to find a person's line in it. Signing in ends with the
 * click, so the first step afterwards relies on the locators' own waiting.
 */
import type { BrowserContext, Locator, Page } from '@playwright/test';

import type { BackEnd } from '../fixtures';

interface SenderConsole {
  page: Page;
  send(alert: { title: string; message: string }): Promise<void>;
  /** What the console knows of one person and one alert. */
  answerOf(title: string, person: string): Locator;
}

/** The sender's own browser, signed in to the organisation's console. */
export const openSenderConsole = async (
  context: BrowserContext,
  { port }: BackEnd,
): Promise<SenderConsole> => {
  const page = await context.newPage();
  await page.goto(`http://acme.console.alerts.localhost:${port}/`);
  await page.getByLabel('User name').fill('sam');
  await page.getByLabel('Password').fill('Password1!');
  await page.getByRole('button', { name: 'Sign in' }).click();
  return {
    page,
    send: async ({ title, message }) => {
      await page.getByLabel('Title').fill(title);
      await page.getByLabel('Message').fill(message);
      await page.getByRole('button', { name: 'Send alert' }).click();
    },
    // Both texts match as parts and regardless of case: the title "Fire" also finds an article
    // with "Fire drill".
    answerOf: (title, person) =>
      page.locator('article', { hasText: title }).getByRole('listitem').filter({ hasText: person }),
  };
};
