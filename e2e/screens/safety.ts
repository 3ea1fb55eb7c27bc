import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { placeAtRest } from './panel';

/** The SOS card of the home screen, and the dialog behind it. */
export const sos = (phone: Page) => {
  const slider = byId(phone, 'conSOSSlider');
  const thumb = byId(phone, 'sosSwipeButton');
  const dialog = byId(phone, 'conSOSModal');
  return {
    slider,
    dialog,
    /** Moves the thumb with a finger: from the start, for that share of the rail. */
    swipe: async (share = 1): Promise<void> => {
      await expect(dialog).toBeHidden();
      await expect(slider).toBeVisible();
      // The card may lie below the others: focusing it draws it up.
      await slider.focus();
      await expect(thumb).toBeInViewport({ ratio: 1 });
      const rail = await placeAtRest(slider);
      const start = await placeAtRest(thumb);
      const [x, y] = [start.x + start.width / 2, start.y + start.height / 2];
      const forward = start.x < rail.x + rail.width / 2 ? 1 : -1;
      await phone.mouse.move(x, y);
      await phone.mouse.down();
      await phone.mouse.move(x + forward * share * (rail.width - start.width), y, { steps: 5 });
      await phone.mouse.up();
    },
    line: (number: 1 | 2) => byId(phone, `txtSOSLocationLine${number}`),
    alertOnly: byId(phone, 'btnSOSSendAlertOnly'),
    number: (place: number) => byId(phone, `btnSOS${place}`),
    /** Why the call hasn't gone out yet. */
    wait: byId(phone, 'txtSOSWait'),
    cancel: byId(phone, 'btnSOSCancel'),
    country: byId(phone, 'btnSOSSelectLocation'),
    pickCountry: async (code: string): Promise<void> => {
      await byId(phone, `btn${code}`).click();
      await byId(phone, 'btnSelectButton').click();
    },
    countdown: byId(phone, 'txtSOSCountDown'),
    /** What the phone has dialled, oldest first. */
    dialled: () =>
      phone.evaluate(() =>
        window.phone.events.filter(({ kind }) => kind === 'dial').map(({ detail }) => detail),
      ),
  };
};

/** The timer that calls for help, and its bar above every screen. */
export const sosTimer = (phone: Page) => ({
  open: async (): Promise<void> => {
    await byId(phone, 'imgBottomNavHamburger').click();
    await byId(phone, 'mnuSOSTimer').click();
  },
  wheel: (name: 'Hours' | 'Minutes') => phone.getByRole('slider', { name }),
  submit: byId(phone, 'btnSOSTimerSubmit'),
  recent: (place: number) => byId(phone, `txtRecentTimer${place}`),
  bar: byId(phone, 'txtSOSTimerBanner'),
  edit: byId(phone, 'btnEditSOSBanner'),
});
