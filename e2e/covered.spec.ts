/*
 * Checks that what a person has set, typed or marked on a screen survives an alert opened on top
 * of it. Each test brings a screen into a state of its own, calls readAlert with a locator from
 * that screen, and then looks for the same state again. readAlert pushes an alert, opens it from
 * its notification, waits until the covered screen has left the page, and goes back. The state
 * therefore has to be kept outside the elements that were taken down.
 */
import type { Locator, Page } from '@playwright/test';

import { type BackEnd, expect, grantLocation, test } from './fixtures';
import { alertScreen, countryPicker } from './screens/alert';
import { checkIn, placeScreens } from './screens/checkIn';
import { dashboard } from './screens/dashboard';
import { incidents } from './screens/incidents';
import { mapScreen } from './screens/map';
import { placeReports } from './screens/placeReports';
import { placeSearch } from './screens/placeSearch';
import { sosTimer } from './screens/safety';
import { languagePicker, settings } from './screens/settings';
import { startAsSender, startSignedIn } from './screens/startSignedIn';

test.beforeEach(({ context }) => grantLocation(context));

/** An alert that comes over a screen, and the way back to it. */
const readAlert = async (phone: Page, backEnd: BackEnd, covered: Locator): Promise<void> => {
  const { message, back } = alertScreen(phone);
  // Taken before the push, because the notification arrives some time later and is recognised by
  // the list having grown.
  const count = await phone.evaluate(() => window.phone.notifications.length);
  await backEnd.push({ pushPayload: { notificationId: 'A10', message: 'Hail and gusts' } });
  await phone.waitForFunction((before) => window.phone.notifications.length > before, count);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(message.filter({ hasText: 'Hail and gusts' })).toBeVisible();
  // What is covered is taken down.
  await expect(covered).toHaveCount(0);
  await back.click();
};

test('a time and a day that were set outlive an alert that is read meanwhile', async ({ phone, backEnd }) => {
  const { open, wheel, submit } = sosTimer(phone);
  const { datePicker, until, ...stay } = checkIn(phone);
  await startAsSender(phone, backEnd);
  await open();
  await wheel('Minutes').focus();
  // Seven steps up bring the wheel from 00 to 07, the value that must be there after the alert.
  for (let minute = 0; minute < 7; minute += 1) await phone.keyboard.press('ArrowUp');
  await expect(submit).toBeEnabled();
  await readAlert(phone, backEnd, submit);
  await expect(wheel('Minutes')).toHaveAttribute('aria-valuetext', '07');

  await dashboard(phone).home.click();
  await stay.open.click();
  await expect(stay.address).toContainText('London');
  await placeScreens(phone).next.click();
  await datePicker.click();
  // The last day on offer is taken, so the test needs no date of its own; the text shown for it is
  // what is compared later.
  await phone.getByRole('radio').last().click();
  await phone.getByRole('button', { name: 'SELECT' }).click();
  const chosen = String(await until.textContent());
  await readAlert(phone, backEnd, until);
  await expect(until).toHaveText(chosen);
});

test('a search, and what was marked in it, outlive an alert that is read meanwhile', async ({
  phone,
  backEnd,
}) => {
  const reply = alertScreen(phone);
  const countries = countryPicker(phone);
  const languages = languagePicker(phone);
  const history = incidents(phone);
  await startSignedIn(phone, backEnd);
  await settings(phone).open();
  await settings(phone).row('Language').click();
  await languages.search.fill('ca');
  // CA is marked but not saved when the alert comes. "ca" is in both "Francais (FR)" and "Francais
  // (CA)", so two rows show that the search was kept, and the French title after saving shows that
  // the mark was.
  await languages.language('CA').click();
  await readAlert(phone, backEnd, languages.search);
  await expect(languages.languages).toHaveText(['Francais (FR)', 'Francais (CA)']);
  await languages.save.click();
  await expect(dashboard(phone).recentTitle).toHaveText('ALERTES RÉCENTES');

  await dashboard(phone).newAlert.click();
  await reply.pickReply(2);
  await reply.countryCode.click();
  await countries.search.fill('+44');
  await countries.country('GB').click();
  await readAlert(phone, backEnd, countries.search);
  await expect(countries.search).toHaveValue('+44');
  await countries.done.click();
  // The dial code shows that the marked country was kept as well, not just the text of the search.
  await expect(reply.dialCode).toHaveText('+44');
  // The reply and then the alert are left, so that the history can be opened next.
  await reply.cancel.click();
  await reply.back.click();

  await history.open.click();
  await history.openHistory.click();
  await history.search.fill('lift');
  await readAlert(phone, backEnd, history.search);
  await expect(history.search).toHaveValue('lift');
});

test('what is open on the map outlives an alert that is read meanwhile', async ({ phone, backEnd }) => {
  const { eventCard, summary, level } = placeReports(phone);
  const { open, tap } = mapScreen(phone);
  // Put in place before the sign-in, so that the event is there when the map loads.
  await backEnd.data('riskEvents', [{ id: 'fire', title: 'Fire in Soho' }]);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await open();
  await tap('fire');
  await expect(eventCard).toContainText('Fire in Soho');
  await readAlert(phone, backEnd, eventCard);
  await expect(eventCard).toContainText('Fire in Soho');
  // The pattern is anchored because a search for Mali can also match a longer name such as
  // Somalia.
  await placeSearch(phone).find('Mali', /^Mali$/);
  await expect(level).toHaveText('Extreme');
  // This time the summary of the country is what gets covered; its name and its level must both
  // come back.
  await readAlert(phone, backEnd, summary);
  await expect(summary).toContainText('Mali');
  await expect(level).toHaveText('Extreme');
});
