import type { Page } from '@playwright/test';

import { byId, expect, test } from './fixtures';
import { drawer } from './screens/drawer';
import { events, startInCommunity } from './screens/events';
import { placeAtRest } from './screens/panel';
import { portalPage } from './screens/portalPage';

test.use({ brand: 'ardenix' });

const hour = 3_600_000;
const inHours = (hours: number) => new Date(Date.now() + hours * hour).toISOString();
/** A square around a place, so many degrees wide. The phone stands in London. */
const square = (latitude: number, longitude = -0.1278, size = 0.01) => {
  const [north, east] = [latitude + size / 2, longitude + size / 2];
  const corners = [
    [north, east],
    [north, east - size],
    [north - size, east - size],
    [north - size, east],
  ];
  return [{ shapes: [{ coordinates: corners.map(([lat, lon]) => ({ latitude: lat, longitude: lon })) }] }];
};

const message = Array.from({ length: 60 }, (_, line) => `Line ${line}: keep away from the river.`).join(' ');
const flood = {
  id: 'flood',
  title: 'Flood in the park',
  message,
  alertType: 'Emergency',
  sentOn: inHours(-5),
  expiration: inHours(3),
  // The second one lies nowhere on earth.
  boundaries: [...square(51.5074), ...square(91)],
};
const fair = { ...flood, id: 'fair', title: 'Street fair', alertType: 'General', sentOn: inHours(-1) };
const far = { ...fair, boundaries: square(51.6874) };

/** A finger on the card's upper part draws the panel so many points down. */
const drag = async (phone: Page, card: ReturnType<typeof byId>, points: number): Promise<void> => {
  const box = await placeAtRest(card);
  const [x, y] = [box.x + box.width / 2, box.y + 60];
  await phone.mouse.move(x, y);
  await phone.mouse.down();
  for (let step = 1; step <= 20; step += 1) await phone.mouse.move(x, y + (step * points) / 20);
  await phone.mouse.up();
};

test('a person finds what is near, reads all of it and closes it by dragging it down', async ({
  phone,
  backEnd,
}) => {
  const { open, row, titles, filter, card, cardTitle, fullMessage, source, tabBar } = events(phone);
  await backEnd.data('communityAlerts', [far, flood]);
  await startInCommunity(phone, backEnd);
  await open();
  await expect(row('Flood').last()).toContainText('Emergency · Expires');
  await expect(row('Flood').last()).toContainText('0 miles');
  // For a moment the home screen is there, too, with rows of its own.
  await expect(row('Street fair').last()).toContainText('12 miles');

  await filter.click();
  await byId(phone, 'txtFilterDistanceTitle').click();
  await phone.getByRole('slider').focus();
  for (const distance of ['20', '15', '10']) {
    await phone.keyboard.press('ArrowDown');
    await expect(phone.getByRole('slider')).toHaveAttribute('aria-valuetext', distance);
  }
  await phone.getByText('SUBMIT').click();
  await expect(byId(phone, 'txtFilterDistanceDescription')).toHaveText('10 miles');
  await backEnd.reply({ method: 'GET', path: '/receivedAlerts', status: 500 });
  await phone.getByRole('button', { name: 'FILTER', exact: true }).last().click();
  // Without an answer the list goes on telling of the danger.
  await expect(byId(phone, 'btnLoadAgain')).toBeVisible();
  await expect(titles).toHaveText(['Street fair', 'Flood in the park']);
  await byId(phone, 'btnLoadAgain').click();
  await expect(titles).toHaveText(['Flood in the park']);

  await row('Flood').click();
  await expect(cardTitle).toHaveText('Flood in the park');
  await drag(phone, card, -300);
  await fullMessage.click();
  await expect(source).toContainText('Line 59');
  await expect(tabBar).toBeHidden();
  await byId(phone, 'btnDone').click();
  await expect(tabBar).toBeVisible();
  await expect(source).toBeHidden();

  await drag(phone, card, 600);
  await expect(card).toBeHidden();
});

test('whom the services know no longer signs in again, and comes back to the events', async ({
  phone,
  backEnd,
}) => {
  const { open, row } = events(phone);
  await backEnd.data('communityAlerts', [flood]);
  await startInCommunity(phone, backEnd);
  await backEnd.expireIdentity();
  await phone.reload();
  await open();
  await expect(byId(phone, 'txtProtectedEventsTitle').last()).toHaveText('Functionality Protected');
  await byId(phone, 'btnSignIn').last().click();
  await portalPage(phone).signIn('mia');
  await expect(row('Flood').last()).toBeVisible();
});

test('a tablet that is turned shows all of a sheet, and nothing of the closed menu', async ({
  phone,
  backEnd,
}) => {
  const { open, row, fullMessage, source } = events(phone);
  await backEnd.data('communityAlerts', [{ ...flood, message: message.repeat(5) }]);
  await phone.setViewportSize({ width: 690, height: 1000 });
  await startInCommunity(phone, backEnd);
  await phone.setViewportSize({ width: 690, height: 1300 });
  await expect(byId(phone, 'imgBottomNavHome')).toBeInViewport();
  await expect(drawer(phone).heading).not.toBeInViewport();

  await phone.setViewportSize({ width: 1000, height: 600 });
  await open();
  await row('Flood').last().click();
  await fullMessage.click();
  await expect(source.getByText('ALERT SOURCE')).toBeInViewport({ ratio: 1 });
  await expect(byId(phone, 'btnDone')).toBeInViewport({ ratio: 1 });
});
