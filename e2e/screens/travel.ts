import type { Page } from '@playwright/test';

import { byId } from '../fixtures';
import { drawer } from './drawer';

/** The list of a traveller's trips, and the editor behind it. */
export const travel = (phone: Page) => {
  const done = byId(phone, 'btnCreateItineraryDone');
  const field = (label: string) => phone.getByRole('button', { name: label });
  return {
    rows: byId(phone, 'handleItemPressTravelItem'),
    empty: byId(phone, 'txtEmptyTravelDescription'),
    tab: (name: 'UPCOMING' | 'COMPLETED') => byId(phone, name),
    entry: (label: string) => phone.getByRole('textbox', { name: label }),
    done,
    open: async (): Promise<void> => {
      await drawer(phone).open();
      await drawer(phone).entry('TRAVEL').click();
    },
    start: async (kind: 'FLIGHT' | 'ACCOMMODATION' | 'TRAIN'): Promise<void> => {
      await phone.getByText('NEW TRIP', { exact: true }).click();
      await byId(phone, 'createItineraryNavigation').filter({ hasText: kind }).click();
      await done.waitFor();
    },
    /** Types into the search of a list and takes the first entry that has the text. */
    pick: async (label: string, typed: string, found: string): Promise<void> => {
      await field(label).click();
      await phone.getByPlaceholder('Search...').fill(typed);
      await phone.getByRole('button', { name: found }).last().click();
    },
    /** A day of the month that the calendar opens with. */
    pickDay: async (label: string, name: RegExp): Promise<void> => {
      await field(label).click();
      await phone.getByRole('radio', { name }).first().click();
      await phone.getByText('SELECT', { exact: true }).click();
    },
    pickTime: async (label: string, time: string): Promise<void> => {
      await field(label).click();
      await phone.getByLabel('Time', { exact: true }).fill(time);
      await phone.getByRole('button', { name: 'OK' }).click();
    },
  };
};
