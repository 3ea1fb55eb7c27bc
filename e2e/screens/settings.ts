/*
 * Reaches the settings through the drawer and works the sheets that open from them: subscriptions,
 * accounts and languages. Most locators are built from a short id put into a longer test id, so a
 * test names only the part that differs. The steps of the sheets don't open the settings
 * themselves; `open` has to come first.
 */
import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { drawer } from './drawer';

/** The settings, and the sheets and dialogs over them. */
export const settings = (phone: Page) => {
  const name = byId(phone, 'txtUserFullName');
  const signOutButton = byId(phone, 'btnSignOut');
  const confirm = byId(phone, 'btnCONFIRM');
  return {
    name,
    // The id is the middle of the test id: row('Language') finds txtLanguageItem, the row that the
    // language picker's `choose` presses.
    row: (id: string) => byId(phone, `txt${id}Item`),
    value: (id: string) => byId(phone, `txt${id}Value`),
    switchOf: (id: string) => byId(phone, `btn${id}Switch`).getByRole('switch'),
    kilometres: byId(phone, 'btnMeasurementKm'),
    // Positive rows scroll down and negative ones up, at 35 pixels a row: 3 rows make 105. The
    // mouse has to hover first, because the wheel acts on whatever lies under it.
    turnRange: async (rows: number): Promise<void> => {
      await byId(phone, 'rangeScroller').hover();
      await phone.mouse.wheel(0, rows * 35);
      // The wheel tells its value a moment after it has come to rest.
      await phone.waitForTimeout(300);
    },
    submit: byId(phone, 'btnSubmit'),
    cancel: byId(phone, 'btnCancel'),
    signOutButton,
    open: async (): Promise<void> => {
      await drawer(phone).open();
      await drawer(phone).entry('AppSettings').click();
      // Later steps can use the rows at once, as the screen is known to be there.
      await expect(name).toBeVisible();
    },
    // The first click only brings up the question; the second one confirms it.
    signOut: async (): Promise<void> => {
      await signOutButton.click();
      await confirm.click();
    },
  };
};

/** The weather warnings that the phone announces, as a tree of switches. */
export const subscriptions = (phone: Page) => {
  const row = (id: string) => byId(phone, `dropdown${id}Item`);
  return {
    row,
    count: (id: string) => byId(phone, `txt${id}Subtitle`),
    switchOf: (id: string) => byId(phone, `btn${id}Toggle`),
    // Both choices lie behind the SELECT button, so it is pressed anew for each.
    chooseAll: async (id: 'SelectAll' | 'DeselectAll'): Promise<void> => {
      await byId(phone, 'btnSubscriptionsSELECT').click();
      await byId(phone, `btn${id}`).click();
    },
    back: byId(phone, 'btnSubscriptionsBack'),
  };
};

/** The choice between the accounts of one sign-in. */
export const accountSwitch = (phone: Page) => ({
  account: (place: number) => byId(phone, `btnAccount${place}`),
  organisations: phone.locator('[data-testid*="txtDivision"]'),
  done: byId(phone, 'btnSwitchAccount'),
  back: byId(phone, 'btnSwitchAccountBack'),
});

export const languagePicker = (phone: Page) => {
  const language = (code: string) => byId(phone, `btnLanguage${code}`);
  const save = byId(phone, 'btnLanguageDoneButton');
  return {
    search: byId(phone, 'inpLanguageSelectSearch'),
    languages: phone.locator('[data-testid*="txtLanguage"]:not([data-testid$="Button"])'),
    language,
    save,
    /** From the settings to the language in force. */
    choose: async (code: string): Promise<void> => {
      // Starts from the settings' own row and takes effect through the save button, not by the
      // choice of a language alone.
      await byId(phone, 'txtLanguageItem').click();
      await language(code).click();
      await save.click();
    },
  };
};
