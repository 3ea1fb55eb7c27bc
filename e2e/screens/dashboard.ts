import type { Page } from '@playwright/test';

import { byId } from '../fixtures';
import { drawUp } from './panel';

/** The home screen with its cards. */
export const dashboard = (phone: Page) => ({
  openRecentAlert: async (place: number): Promise<void> => {
    const row = byId(phone, `conRecentAlert${place}`);
    await drawUp(phone, row);
    await row.click();
  },
  newAlert: byId(phone, 'conDashboardNewAlertCard'),
  newAlertTitle: byId(phone, 'txtNewAlertCardTitle'),
  noAlerts: byId(phone, 'conDashboardNoAlertsCard'),
  recentTitle: byId(phone, 'txtRecentAlertsHeading'),
  recentAlert: (place: number) => byId(phone, `conRecentAlert${place}`),
  recentAlertTitle: (place: number) => byId(phone, `txtRecentAlert${place}Title`),
  recentAlertTitles: phone.locator('[data-testid*=":id/txtRecentAlert"][data-testid$="Title"]'),
  callSupport: byId(phone, 'btnCallSupport'),
  /** What happens around the person, newest first. */
  events: byId(phone, 'conEvent'),
  eventTitles: byId(phone, 'txtEventTitle'),
  eventStates: byId(phone, 'txtEventState'),
  noEvents: byId(phone, 'txtEmptyEventList'),
  moreEvents: byId(phone, 'btnMoreEventFeed'),
  turnOnLocation: byId(phone, 'txtEventFeedTurnOnLocation'),
  map: byId(phone, 'mapbox'),
  home: byId(phone, 'imgBottomNavHome'),
  settings: byId(phone, 'btnDashboardSettingsIcon'),
  emptyList: byId(phone, 'txtRecentAlertsEmpty'),
  viewAll: byId(phone, 'btnRecentAlertsViewAll'),
});
