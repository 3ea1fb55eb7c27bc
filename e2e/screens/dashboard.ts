import { expect, type Locator, type Page } from '@playwright/test';

import { byId } from '../fixtures';

/** The raised button of the tab bar covers so much of the cards. */
const tabBarHeight = 84;

/** The last cards lie below the edge of the screen until the person turns the wheel over the others. */
const drawUp = async (phone: Page, control: Locator): Promise<void> => {
  const edge = (phone.viewportSize()?.height ?? 0) - tabBarHeight;
  const card = byId(phone, 'conDashboardNewAlertCard').or(byId(phone, 'conDashboardNoAlertsCard'));
  const isHidden = async () => {
    const { y = Infinity, height = 0 } = (await control.boundingBox({ timeout: 1000 })) ?? {};
    return y + height > edge;
  };
  await expect(async () => {
    if (!(await isHidden())) return;
    // Between the cards the wheel turns the map.
    await card.hover();
    await phone.mouse.wheel(0, 100);
    expect(await isHidden()).toBe(false);
  }).toPass();
};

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
  emptyList: byId(phone, 'txtRecentAlertsEmpty'),
  viewAll: byId(phone, 'btnRecentAlertsViewAll'),
});
