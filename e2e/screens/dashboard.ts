import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** The home screen with its cards. */
export const dashboard = (phone: Page) => ({
  newAlert: byId(phone, 'conDashboardNewAlertCard'),
  newAlertTitle: byId(phone, 'txtNewAlertCardTitle'),
  noAlerts: byId(phone, 'conDashboardNoAlertsCard'),
  recentTitle: byId(phone, 'txtRecentAlertsHeading'),
  recentAlert: (place: number) => byId(phone, `conRecentAlert${place}`),
  recentAlertTitle: (place: number) => byId(phone, `txtRecentAlert${place}Title`),
  home: byId(phone, 'imgBottomNavHome'),
  emptyList: byId(phone, 'txtRecentAlertsEmpty'),
  viewAll: byId(phone, 'btnRecentAlertsViewAll'),
});
