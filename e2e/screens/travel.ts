import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { drawer } from './drawer';
import { placeAtRest } from './panel';

/** The list of a traveller's trips, and the editor behind it. */
export const travel = (phone: Page) => {
  const done = byId(phone, 'TouchableOpacityCreateItineraryDonePress');
  const field = (label: string) => phone.getByRole('button', { name: label });
  return {
    rows: byId(phone, 'handleItemPressTravelItem'),
    empty: byId(phone, 'txtEmptyTravel'),
    tab: (name: 'UPCOMING' | 'COMPLETED') => byId(phone, name),
    entry: (label: string) => phone.getByRole('textbox', { name: label }),
    done,
    loader: byId(phone, 'imgLoading'),
    open: async (): Promise<void> => {
      await drawer(phone).open();
      await drawer(phone).entry('TRAVEL').click();
    },
    start: async (kind: 'FLIGHT' | 'ACCOMMODATION' | 'TRAIN'): Promise<void> => {
      await phone.getByText('NEW TRIP', { exact: true }).click();
      const entry = byId(phone, 'createItineraryNavigation').filter({ hasText: kind });
      await entry.waitFor();
      // On a busy machine the sheet may still slide away from under the press.
      await expect(async () => {
        if (await entry.isVisible()) await entry.click({ timeout: 1000 });
        await done.waitFor({ timeout: 3000 });
      }).toPass();
    },
    /** The one part that is unfolded. */
    deletePart: async (): Promise<void> => {
      await byId(phone, 'showMenuButtonTouchableOp').click();
      await phone.getByText('Delete', { exact: true }).click();
      await byId(phone, 'btnDELETE').click();
    },
    /** A list that is searched can be typed into at once. */
    search: async (label: string, typed: string): Promise<void> => {
      await field(label).click();
      await expect(phone.getByPlaceholder('Search...')).toBeFocused();
      await phone.keyboard.type(typed);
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

/** The trips over the map, and the details of the one that is opened. */
export const tripOnMap = (phone: Page) => ({
  carousel: byId(phone, 'conTripCarousel'),
  details: byId(phone, 'conRIDetailsCard'),
  closeDetails: byId(phone, 'btnRIDetailsDone'),
  inCalendar: byId(phone, 'calendarButton').first(),
  copyAddress: byId(phone, 'copyButton').first(),
  /** Draws the cards to the side with a finger. */
  swipe: async (to: 'next' | 'previous'): Promise<void> => {
    const box = await placeAtRest(byId(phone, 'conTripCarousel'));
    const [x, y, way] = [box.x + box.width / 2, box.y + box.height / 2, to === 'next' ? -150 : 150];
    await phone.mouse.move(x, y);
    await phone.mouse.down();
    await phone.mouse.move(x + way, y, { steps: 5 });
    await phone.mouse.up();
  },
});

/** A trip that the traveller has entered, over the map. */
export const ownTripOnMap = (phone: Page) => ({
  panel: byId(phone, 'conItineraryDetails'),
  kind: (text: string) => byId(phone, 'ItineraryButton').filter({ hasText: text }),
  /** Takes an entry of the menu. */
  choose: async (text: string): Promise<void> => {
    await byId(phone, 'btnMenuOptions').click();
    await phone.getByRole('menuitem', { name: text }).click();
  },
  confirmDelete: byId(phone, 'btnDELETE'),
});
