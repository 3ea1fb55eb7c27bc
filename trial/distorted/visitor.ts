import type { Locator, Page } from '@playwright/test';

import { byId } from '../../e2e/fixtures';
import { hasWorked } from '../person';

const quietMs = 500;

/** Somebody who tries everything once, and goes on where something isn't there. */
export const createVisitor = (page: Page) => {
  let underWay = 0;
  let lastAt = 0;
  const note = (change: number) => (): void => {
    underWay += change;
    lastAt = Date.now();
  };
  page.on('request', note(1)).on('requestfinished', note(-1)).on('requestfailed', note(-1));

  const find = (id: string): Locator => byId(page, id).filter({ visible: true }).last();
  const press = (control: Locator, patienceMs = 2500): Promise<boolean> =>
    hasWorked(control.click({ timeout: patienceMs }));
  /** Until nothing has been asked for a moment, and what came is drawn. */
  const rest = async (longestMs = 4000): Promise<void> => {
    const end = Date.now() + longestMs;
    lastAt = Date.now();
    while (Date.now() < end && (underWay > 0 || Date.now() - lastAt < quietMs)) await page.waitForTimeout(50);
  };
  const tap = async (id: string, patienceMs?: number): Promise<void> => {
    await press(find(id), patienceMs);
    await rest();
  };
  return {
    page,
    find,
    press,
    rest,
    tap,
    /** The first control with this id, or with this id and a number. */
    tapFirst: async (id: string): Promise<void> => {
      await press(
        page
          .getByTestId(new RegExp(`:id/${id}\\d*$`))
          .filter({ visible: true })
          .first(),
      );
      await rest();
    },
    type: async (id: string, text: string): Promise<void> => {
      await hasWorked(find(id).pressSequentially(text, { timeout: 2500 }));
      // A search waits for a pause.
      await page.waitForTimeout(1100);
      await rest();
    },
    openMenu: async (entry: string): Promise<void> => {
      await tap('imgBottomNavHamburger');
      await tap(`mnu${entry}`);
    },
  };
};

export type Visitor = ReturnType<typeof createVisitor>;
