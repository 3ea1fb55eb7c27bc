import type { Page } from '@playwright/test';

import { byId, expect, test } from './fixtures';
import { portalPage } from './screens/portalPage';
import { invitation } from './screens/registration';
import { settings } from './screens/settings';

const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const secret = (phone: Page, key: string) =>
  phone.evaluate((name) => window.phone.secureStorage.get(name), key);
const homeTab = (phone: Page) => byId(phone, 'imgBottomNavHome');

test.describe('a traveller', () => {
  test.use({ brand: 'farovia' });

  test('signs in by the code of the organisation, and leaves nothing behind', async ({ phone }) => {
    const entry = invitation(phone);
    const portal = portalPage(phone);
    await entry.open('nowhere');
    await expect(entry.codeError).toHaveText('The invitation code you entered is incorrect.');
    await entry.code.fill(' TRAVEL1 ');
    await entry.next.click();
    await portal.signIn('leo');
    await expect(homeTab(phone)).toBeVisible();
    expect(await stored(phone, 'INVITATION_CODE')).toBe('TRAVEL1');

    await settings(phone).open();
    await settings(phone).signOut();
    await expect(entry.code).toHaveValue('TRAVEL1');
    expect(await secret(phone, 'jwt')).toBeNull();
    await entry.next.click();
    await expect(portal.userName).toHaveValue('');
  });
});
