import type { Page } from '@playwright/test';

import { byId } from '../fixtures';
import { drawUp } from './panel';

/** What the map's panel tells of a searched country or city, and of an event. */
export const placeReports = (phone: Page) => {
  const risks = phone.getByTestId(/:id\/txtCountryRisks\d+$/);
  return {
    summary: byId(phone, 'conCountrySummaryCard'),
    level: byId(phone, 'txtCountrySummaryRiskLevel'),
    bookmark: byId(phone, 'btnCountrySummaryBookmark'),
    risks,
    riskDetails: byId(phone, 'conRiskDetailsModal'),
    closeRiskDetails: byId(phone, 'btnRiskDetailsExit'),
    covid: byId(phone, 'concovidCardCard'),
    covidDetails: byId(phone, 'conCovidDetailsModal'),
    closeCovidDetails: byId(phone, 'btnCovidDetailsExit'),
    recentEvent: (place: number) => byId(phone, `conRecentEvents${place}`),
    eventCard: byId(phone, 'conRIDetailsCard'),
    sources: byId(phone, 'conAlertSourceModal'),
    /** Presses what may still lie below the edge of the screen. */
    press: async (id: string): Promise<void> => {
      const control = byId(phone, id);
      await drawUp(phone, control);
      await control.click();
    },
  };
};
