import type { Page } from '@playwright/test';

import { languageList } from '../app/localization/languageList';
import { type BackEnd, byId, expect, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { inbox } from './screens/inbox';
import { languagePicker, settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const direction = (phone: Page) => phone.locator('html').getAttribute('dir');
/** Stays in the page until the application starts anew. */
const mark = (phone: Page) => phone.evaluate(() => void Object.assign(window, { isSameRun: true }));
const isSameRun = (phone: Page) => phone.evaluate(() => 'isSameRun' in window);

/** Starts as after an earlier choice of the language. */
const startIn = (phone: Page, backEnd: BackEnd, code: string) => {
  const language = languageList.find((entry) => entry.code === code);
  return startSignedIn(phone, backEnd, { stored: { SELECTED_LANGUAGE: JSON.stringify(language) } });
};

test('a person finds a language, and the application speaks it at once', async ({ phone, backEnd }) => {
  const { open, row, signOut } = settings(phone);
  const { search, languages, language, save, choose } = languagePicker(phone);
  const screen = signIn(phone);
  await startSignedIn(phone, backEnd);
  await mark(phone);
  await open();
  await row('Language').click();
  await search.fill('ca');
  await expect(languages).toHaveText(['Francais (FR)', 'Francais (CA)']);
  await language('CA').click();
  await save.click();
  await expect(dashboard(phone).recentTitle).toHaveText('ALERTES RÉCENTES');
  expect(await isSameRun(phone)).toBe(true);

  await open();
  await signOut();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  await expect(dashboard(phone).recentTitle).toHaveText('ALERTES RÉCENTES');
  const signIns = (await backEnd.requests()).filter(({ path }) => path === '/auth/token');
  expect(signIns.at(-1)?.body).toMatchObject({ locale: 'fr_CA' });

  await open();
  await choose('DE');
  await expect(dashboard(phone).recentTitle).toHaveText('NEUESTE WARNUNGEN');
  await expect(phone.getByText('Neue Warnung')).toBeVisible();
});

test('Arabic runs from right to left, also after a restart, and English back again', async ({
  phone,
  backEnd,
}) => {
  const { open, name } = settings(phone);
  const { choose } = languagePicker(phone);
  const { recentTitle, home } = dashboard(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await mark(phone);
  await choose('AE');
  await expect(recentTitle).toHaveText('التنبيهات الأخيرة');
  expect(await isSameRun(phone)).toBe(false);
  expect(await direction(phone)).toBe('rtl');
  await expect(phone.locator('html')).toHaveAttribute('lang', 'ar-AE');
  await phone.reload();
  await expect(recentTitle).toHaveText('التنبيهات الأخيرة');
  expect(await direction(phone)).toBe('rtl');
  await inbox(phone).open();
  await inbox(phone).search.fill('gate');
  await expect(byId(phone, 'btnAlertSearchBarClear')).toBeInViewport({ ratio: 1 });

  await open();
  await expect(name).toHaveText('Ann Lee');
  await choose('US');
  await expect(recentTitle).toHaveText('RECENT ALERTS');
  expect(await direction(phone)).not.toBe('rtl');
  await expect(home).toBeVisible();
});

test('a Spanish inbox asks in Spanish how many alerts go', async ({ phone, backEnd }) => {
  const { open, editButton, checkboxes, deleteButton } = inbox(phone);
  await startIn(phone, backEnd, 'ES');
  await open();
  await editButton.click();
  for (const place of [0, 1, 2]) await checkboxes.nth(place).click();
  await deleteButton.click();
  const sheet = byId(phone, 'condeleteAlertModal');
  await expect(sheet).toContainText('ELIMINAR ?');
  await expect(sheet).toContainText(/\b3 alertas/);
});

test('times stand as Finns write them', async ({ phone, backEnd }) => {
  const { recentAlert, openRecentAlert } = dashboard(phone);
  await phone.clock.setSystemTime('2026-12-18T12:00:00Z'); // a Friday
  await backEnd.data('alerts', [
    { id: 'tuesday', title: 'Tuesday', message: 'Tuesday', sentOn: '2026-12-15T13:05:00Z' },
    { id: 'november', title: 'November', message: 'November', sentOn: '2026-11-27T09:30:00Z' },
  ]);
  await startIn(phone, backEnd, 'FI');
  await expect(recentAlert(0)).toContainText('Tiistai klo 13.05');
  await expect(recentAlert(1)).toContainText('27.11.2026 klo 09.30');
  await openRecentAlert(0);
  await expect(alertScreen(phone).sentOn).toHaveText('Tiistai klo 13.05');
});
