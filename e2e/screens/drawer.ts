import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { placeAtRest } from './panel';

/** The main menu that slides up over every screen. */
export const drawer = (phone: Page) => {
  const heading = byId(phone, 'mnuHeading');
  return {
    heading,
    closeButton: byId(phone, 'mnuCloseButton'),
    entry: (id: string) => byId(phone, `mnu${id}`),
    text: (id: string) => byId(phone, `txt${id}`),
    /** Recipient or sender; only for people who may send. */
    sides: byId(phone, 'mnuRecipientSender'),
    open: async (): Promise<void> => {
      await byId(phone, 'imgBottomNavHamburger').click();
      await expect(heading).toBeInViewport();
      // On a busy machine an entry may still slide away from under the press.
      await placeAtRest(heading);
    },
  };
};
