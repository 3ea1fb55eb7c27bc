import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** The search for countries and places, from the button over a map. */
export const placeSearch = (phone: Page) => ({
  button: byId(phone, 'btnDashboardSearch'),
  field: byId(phone, 'inpLocationSearchBar'),
  results: phone.locator('[data-testid*=":id/conLocationSearchResult"]'),
  nothingRecent: byId(phone, 'txtRecentSearchesEmpty'),
  recent: (place: number) => byId(phone, `conRecentSearch${place}`),
});
