import type { Page } from '@playwright/test';

import { byId } from '../fixtures';

/** What shows that the network is gone: a banner, and a screen in the place of every new one. */
export const offline = (phone: Page) => ({
  banner: phone.getByText('Connection lost! Please reconnect.'),
  title: phone.getByText('Offline!'),
  back: byId(phone, 'btnOfflineBack'),
  tryAgain: byId(phone, 'btnTryAgain'),
  openSettings: byId(phone, 'openAppSettings'),
});
