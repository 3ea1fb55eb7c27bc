import type { Page } from '@playwright/test';

import { type BackEnd, byId, grantLocation } from '../fixtures';
import { startSignedIn } from './startSignedIn';

/** Somebody of a community, with their position known. */
export const startInCommunity = async (phone: Page, backEnd: BackEnd): Promise<void> => {
  await grantLocation(phone.context());
  const mia = { address: 'mia@ardenix.test', consoleUser: 'mia', workspace: 'ardenix' };
  await startSignedIn(phone, backEnd, mia);
};

/** The feed of events, its filter, and what the map tells of an event. */
export const events = (phone: Page) => ({
  open: () => byId(phone, 'imgBottomNavInbox').click(),
  row: (title: string) => byId(phone, 'conEvent').filter({ hasText: title }),
  titles: byId(phone, 'txtEventTitle'),
  empty: byId(phone, 'txtEmptyEventList'),
  // The home screen lies behind the feed with a button of its own.
  filter: byId(phone, 'btnFilter').last(),
  card: byId(phone, 'conWeatherCard'),
  cardTitle: byId(phone, 'txtWeatherEventsCardTitle'),
  fullMessage: byId(phone, 'btnSeeSource'),
  source: byId(phone, 'conAlertSourceModal'),
  tabBar: byId(phone, 'imgBottomNavHome'),
});
