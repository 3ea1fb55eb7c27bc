import type { Locator, Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { placeAtRest } from './panel';

/** The inbox: what a person sees and does there. */
export const inbox = (phone: Page) => {
  const list = byId(phone, 'conAlertList');
  const messages = byId(phone, 'txtAlertDescription');
  const row = (message: string): Locator => byId(phone, 'conAlert').filter({ hasText: message });
  return {
    list,
    row,
    messages,
    /** The messages from top to bottom: the list uses its rows again in any order. */
    shown: (): Promise<string[]> =>
      messages.evaluateAll((elements) =>
        elements
          .map((element) => ({ text: element.textContent, top: element.getBoundingClientRect().top }))
          .sort((a, b) => a.top - b.top)
          .map(({ text }) => text),
      ),
    badge: byId(phone, 'txtNumberOfAlerts'),
    checkboxes: phone.getByRole('checkbox'),
    search: byId(phone, 'inpAlertSearchBar'),
    editButton: byId(phone, 'btnEditAlerts'),
    selected: byId(phone, 'txtSelectedAlerts'),
    deleteButton: byId(phone, 'btndeleteAlertsButton'),
    empty: byId(phone, 'txtEmptyInbox'),
    failure: phone.getByText('An error has occurred. Please try again.'),
    tryAgain: byId(phone, 'btnLoadAgain'),
    refreshing: phone.getByRole('progressbar'),
    nothingFound: byId(phone, 'txtAlertInboxNoResultsFoundTitle'),
    open: async (): Promise<void> => {
      await byId(phone, 'imgBottomNavInbox').click();
      await expect(list).toBeVisible();
    },
    pullDown: async (): Promise<void> => {
      const { x, y } = await placeAtRest(list);
      await phone.mouse.move(x + 200, y + 20);
      await phone.mouse.down();
      await phone.mouse.move(x + 200, y + 120, { steps: 5 });
      await phone.mouse.up();
    },
    isBold: (text: Locator): Promise<boolean> =>
      text.evaluate((element) => Number(getComputedStyle(element).fontWeight) >= 700),
  };
};
