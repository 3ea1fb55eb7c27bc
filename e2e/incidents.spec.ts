import type { Locator } from '@playwright/test';
import sharp from 'sharp';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { placeScreens } from './screens/checkIn';
import { incidents } from './screens/incidents';
import { openSenderConsole } from './screens/senderConsole';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

test.beforeEach(({ context }) => grantLocation(context));

const photoOf = async (background: string) => ({
  name: `${background}.jpg`,
  mimeType: 'image/jpeg',
  buffer: await sharp({ create: { width: 40, height: 30, channels: 3, background } })
    .jpeg()
    .toBuffer(),
});

/** What the person sees most of in it. */
const colourOf = async (picture: Locator): Promise<string> => {
  const { r, g, b } = (await sharp(await picture.screenshot()).stats()).dominant;
  return ['red', 'green', 'blue'][[r > g + b, g > r + b, b > r + g].indexOf(true)] ?? 'none';
};

const reportsTo = async (backEnd: BackEnd) =>
  (await backEnd.requests()).filter(
    ({ method, path }) => method === 'POST' && /\/sentrels(\/photos|$)/.test(path),
  );

test('a person reports an incident with photos; an alert, a look back and a bad network take nothing from it', async ({
  phone,
  backEnd,
}) => {
  const report = incidents(phone);
  const { longPress, next } = placeScreens(phone);
  await startSignedIn(phone, backEnd);
  await report.open.click();
  await expect(next).toBeEnabled();
  await longPress({ x: 100, y: 120 });
  const place = () =>
    backEnd.requests().then((all) => all.filter(({ path }) => path.includes('/place/reverse/')).at(-1)?.path);
  await expect.poll(place).not.toContain('51.5074');
  const [latitude, longitude] = String(await place())
    .split('/')
    .slice(-2)
    .map(Number);
  await next.click();

  await report.name.fill(' ');
  await report.details.fill('Third floor');
  await expect(report.next).toBeDisabled();
  await report.name.fill('Smoke in the hall');
  await report.pickPhotos(await Promise.all(['red', 'lime', 'blue'].map(photoOf)));
  await expect(report.photoCount).toHaveText('3/10');
  await expect(report.deletePhoto(2)).toHaveAccessibleName('Delete Photos 2');
  await report.deletePhoto(2).click();
  await backEnd.push({ pushPayload: { notificationId: 'A7', message: 'Leave the building' } });
  await phone.waitForFunction(() => window.phone.notifications.length > 0);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await alertScreen(phone).back.click();
  await report.leaveForm.click();
  await report.keepWriting.click();
  await report.next.click();
  await report.backToForm.click();
  await expect(report.name).toHaveValue('Smoke in the hall');
  await expect(report.photoCount).toHaveText('2/10');
  await report.next.click();

  await backEnd.reply({ method: 'POST', path: '/api/sentrels', isDone: true, drop: true });
  await backEnd.reply({ method: 'POST', path: '/photos/*/0', status: 500, times: 3 });
  await report.send.click();
  // The phone finds out by itself that the report has arrived.
  await expect(report.success).toContainText('Smoke in the hall');
  await expect(report.notSent).toContainText('Photos 1/2');
  await expect(report.sendAgain).toBeVisible();
  // What is left of the photos goes at the next start.
  await phone.reload();
  const sent = async () =>
    (await reportsTo(backEnd)).map(({ path, status }) => `${path.split('/').at(-1)} ${status}`).toSorted();
  // A photo that was on its way when the page ended goes once more, to the same place.
  const kinds = async () => [...new Set(await sent())];
  await expect.poll(kinds).toEqual(['0 200', '0 500', '1 200', 'sentrels 200']);
  expect((await sent()).filter((each) => each.startsWith('sentrels'))).toHaveLength(1);
  expect((await reportsTo(backEnd))[0]?.body).toMatchObject({
    numberOfPhotos: 2,
    senderAddress: { latitude: 51.5074, longitude: -0.1278 },
    sentrelAddress: { latitude, longitude },
  });

  await report.open.click();
  await report.openHistory.click();
  await report.row(0).click();
  await expect(report.title).toHaveText('Smoke in the hall');
  await expect.poll(() => colourOf(report.photo(0))).toBe('red');
  await expect.poll(() => colourOf(report.photo(1))).toBe('blue');
});

test('of more photos than there is room for, the first ones are taken; a discarded report is gone', async ({
  phone,
  backEnd,
}) => {
  const report = incidents(phone);
  await startSignedIn(phone, backEnd);
  await report.open.click();
  await report.next.click();
  await report.pickPhotos(await Promise.all(Array.from({ length: 7 }, () => photoOf('red'))));
  await report.pickPhotos(await Promise.all(Array.from({ length: 5 }, () => photoOf('blue'))));
  await expect(report.photoCount).toHaveText('10/10');
  await expect(report.addPhoto).toBeHidden();
  await report.deletePhoto(2).click();
  await expect(report.photoCount).toHaveText('9/10');
  await expect(report.addPhoto).toBeVisible();

  await report.leaveForm.click();
  await report.discard.click();
  await report.next.click();
  await expect(report.photoCount).toHaveText('0/10');
  await report.leaveForm.click();
  await expect(placeScreens(phone).map).toBeVisible();
});

test('a report half written outlives the end of the application, which comes back to a photo being taken', async ({
  phone,
  backEnd,
  context,
}) => {
  const report = incidents(phone);
  const { longPress, next } = placeScreens(phone);
  await startSignedIn(phone, backEnd);
  await report.open.click();
  await expect(next).toBeEnabled();
  const here = String(await report.place.textContent());
  await longPress({ x: 100, y: 120 });
  await expect(report.place).not.toHaveText(here);
  await expect(next).toBeEnabled();
  const place = String(await report.place.textContent());
  await next.click();
  await report.name.fill('Smoke in the hall');
  await report.details.fill('Third floor');
  await report.pickPhotos([await photoOf('red')]);
  await expect(report.photoCount).toHaveText('1/10');

  await report.openCamera();
  await phone.reload();
  await expect(report.name).toHaveValue('Smoke in the hall');
  await expect(report.photoCount).toHaveText('1/10');
  await expect.poll(() => colourOf(report.photo(1))).toBe('red');
  await report.details.fill('Third floor, room 12');

  await phone.reload();
  await report.open.click();
  await expect(report.place).toHaveText(place);
  await next.click();
  await expect(report.details).toHaveValue('Third floor, room 12');
  await report.next.click();
  await report.send.click();
  await report.done.click();
  const sent = async () =>
    (await reportsTo(backEnd)).map(({ path, status }) => `${path.split('/').at(-1)} ${status}`);
  await expect.poll(sent).toEqual(['sentrels 200', '0 200']);
  await report.open.click();
  await next.click();
  await expect(report.name).toHaveValue('');

  const { page } = await openSenderConsole(context, backEnd);
  const incident = page.locator('article', { hasText: 'Smoke in the hall' });
  await expect(incident).toContainText('Reported by Ann Lee');
  await expect.poll(() => colourOf(incident.getByRole('img'))).toBe('red');
});

test('a photo that waits is named at the sign-out, and goes after the next sign-in of its person', async ({
  phone,
  backEnd,
}) => {
  const report = incidents(phone);
  const { open, signOutButton } = settings(phone);
  const screen = signIn(phone);
  await startSignedIn(phone, backEnd);
  await report.open.click();
  await report.next.click();
  await report.name.fill('Smoke in the hall');
  await report.details.fill('Third floor');
  await report.pickPhotos([await photoOf('red')]);
  await report.next.click();
  const upload = { method: 'POST', path: '/photos/*/0', status: 500 };
  await backEnd.reply({ ...upload, times: 99 });
  await report.send.click();
  await expect(screen.dialogText).toContainText('wait on this phone');
  await screen.ok.click();
  await report.done.click();

  await open();
  await signOutButton.click();
  await expect(phone.getByText('Photos 1/1: Smoke in the hall')).toBeVisible();
  await byId(phone, 'btnCONFIRM').click();
  await backEnd.reply({ ...upload, times: 0 });
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  const taken = async () =>
    (await reportsTo(backEnd)).filter(({ path, status }) => path.includes('/photos/') && status === 200);
  await expect.poll(taken).toHaveLength(1);
});

const history = Array.from({ length: 60 }, (_, index) => ({
  id: `i-${index}`,
  accountId: 'c-17',
  title: `${index % 20 === 7 ? 'Fire' : 'Flood'} ${index}`,
  details: 'Cellar',
  createdTime: new Date(Date.UTC(2026, 10, 30) - index * 3_600_000).toISOString(),
  sentrelAddress: { latitude: 59.9, longitude: 10.7, fullFormattedAddress: 'Oslo' },
  sentrelAddressDetail: '',
}));

test('a person finds an earlier report among many', async ({ phone, backEnd }) => {
  const { open, openHistory, rows, row, search, title, loadAgain, backToHistory } = incidents(phone);
  await backEnd.data('incidents', history);
  await startSignedIn(phone, backEnd);
  await open.click();
  await openHistory.click();
  await expect(row(0)).toContainText('Flood 0');
  await row(0).hover();
  const titles: string[] = [];
  await expect(async () => {
    for (const [id, text] of await rows.evaluateAll((all) =>
      all.map(({ dataset, textContent }) => [dataset.testid?.match(/\d+$/)?.[0], textContent] as const),
    ))
      titles[Number(id)] = String(text).match(/^\w+ \d+(?=Nov)/)?.[0] ?? '';
    await phone.mouse.wheel(0, 500);
    expect(titles).toEqual(history.map((incident) => incident.title));
  }).toPass({ intervals: [50] });

  await search.fill('fl');
  await expect(row(0)).toContainText('Flood 0');
  await search.fill('fi');
  await expect(rows).toHaveText([/^Fire 7/, /^Fire 27/, /^Fire 47/]);
  await row(0).click();
  await expect(title).toHaveText('Fire 7');
  await backToHistory.click();
  // On an immediate return the search is as it was.
  await search.fill('');
  await expect(row(1)).toContainText('Flood 1');
  await backEnd.reply({ method: 'GET', path: '/sentrels/i-1', status: 500 });
  await row(1).click();
  await expect(loadAgain).toBeVisible();
  await expect(title).toBeHidden();
  await loadAgain.click();
  await expect(title).toHaveText('Flood 1');
});

test('only a good answer says that there is no report', async ({ phone, backEnd }) => {
  const { open, openHistory, leaveHistory, loadAgain, noHistory } = incidents(phone);
  await backEnd.data('incidents', []);
  await startSignedIn(phone, backEnd);
  await open.click();
  for (const reply of [{ drop: true }, { status: 420 }, { status: 500 }]) {
    await backEnd.reply({ method: 'POST', path: '/getMySentrels', ...reply });
    await openHistory.click();
    await expect(loadAgain).toBeVisible();
    await expect(noHistory).toBeHidden();
    await leaveHistory.click();
  }
  await backEnd.reply({ method: 'POST', path: '/getMySentrels', delayMs: 500 });
  await openHistory.click();
  await expect(noHistory).toBeVisible();
});
