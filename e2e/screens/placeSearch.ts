import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** The search for countries and places, from the button over a map. */
export const placeSearch = (phone: Page) => {
  const button = byId(phone, 'btnDashboardSearch');
  const field = byId(phone, 'inpLocationSearchBar');
  const results = phone.locator('[data-testid*=":id/conLocationSearchResult"]');
  return {
    button,
    field,
    results,
    /** Looks for a place and picks the first result that reads like this. */
    find: async (text: string, wanted: RegExp): Promise<void> => {
      // The home screen lies behind the map with a button of its own.
      await button.last().click();
      await field.click();
      await field.pressSequentially(text);
      await results.filter({ hasText: wanted }).first().click();
    },
    placeOfInterest: (place: number) => byId(phone, `conPlaceOfInterest${place}`),
    nothingRecent: byId(phone, 'txtRecentSearchesEmpty'),
    recent: (place: number) => byId(phone, `conRecentSearch${place}`),
  };
};
