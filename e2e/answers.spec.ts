import type { Locator, Page } from '@playwright/test';

import { type BackEnd, byId, expect, holdBack, test } from './fixtures';
import { alertScreen, countryPicker } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { placeAtRest } from './screens/panel';
import { startSignedIn } from './screens/startSignedIn';

const [safe, onTheWay, callMe, joinTheCall] = [0, 1, 2, 3] as const;

const requestsTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.path.includes(path));

const answers = async (backEnd: BackEnd) =>
  (await requestsTo(backEnd, '/notifications/response')).map(({ body }) => body as Record<string, unknown>);

const dialled = (phone: Page) =>
  phone.evaluate(() => window.phone.events.filter(({ kind }) => kind === 'dial').map(({ detail }) => detail));

const openFireDrill = async (phone: Page, backEnd: BackEnd) => {
  await startSignedIn(phone, backEnd);
  await dashboard(phone).newAlert.click();
  const screen = alertScreen(phone);
  await expect(screen.replyButton).toBeVisible();
  return screen;
};

test('an unread alert is read, once', async ({ phone, backEnd }) => {
  const { newAlert, newAlertTitle, noAlerts, openRecentAlert } = dashboard(phone);
  const { title, message, senderName, replyRequired, back } = alertScreen(phone);
  const fireDrill = {
    id: 'A7',
    title: 'Fire drill',
    message: 'Call +1 555-010-0100 or +1 555-010-0199.',
    options: [{ optionHistoryId: 'o1', text: 'Safe', index: 1, optionType: 0, data: null, followup: null }],
  };
  await backEnd.data('alerts', [fireDrill]);
  await startSignedIn(phone, backEnd);
  await expect(newAlertTitle).toHaveText('Fire drill');
  await newAlert.click();
  await expect(title).toHaveText('Fire drill');
  await expect(replyRequired).toBeVisible();
  await expect(senderName).toHaveText('Sam Ortiz');
  await message.getByText('+1 555-010-0199').click();
  await expect.poll(() => dialled(phone)).toEqual(['tel://+15550100199']);
  await expect.poll(() => requestsTo(backEnd, '/A7/read')).toHaveLength(1);

  await back.click();
  await expect(noAlerts).toBeVisible();
  await openRecentAlert(0);
  await expect(replyRequired).toBeVisible();
  await back.click();
  await expect(noAlerts).toBeVisible();
  expect(await requestsTo(backEnd, '/A7/read')).toHaveLength(1);
});

test('a plain answer is confirmed and sent once', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  await screen.pickReply(safe);
  await expect(screen.confirmTitle).toHaveText('Confirm Selection');
  await expect(screen.confirmLine).toHaveText('Your Response:');
  await expect(screen.confirmedReply).toHaveText('Safe');
  await screen.giveUp.click();
  await expect(screen.replyDialog).toBeHidden();
  expect(await answers(backEnd)).toEqual([]);

  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect(screen.replySubmitted).toBeVisible();
  await expect(screen.replyRequired).toBeHidden();
  expect(await answers(backEnd)).toMatchObject([
    { notificationId: 'A7', response: 1, chosenResponses: [{ response: 1, freeForm: null }] },
  ]);
  await screen.back.click();
  await dashboard(phone).openRecentAlert(0);
  await expect(screen.replySubmitted).toBeVisible();
});

test('every question of an answer is asked, also of a person who hears the screen', async ({
  phone,
  backEnd,
}) => {
  const screen = await openFireDrill(phone, backEnd);
  const dialog = (name: string) => phone.getByRole('dialog', { name });
  await phone.getByRole('button', { name: 'Reply' }).click();
  await dialog('SELECT A REPLY').getByRole('button', { name: 'On the way' }).click();
  await dialog('SELECT A REPLY').getByRole('button', { name: 'By car' }).click();
  await dialog('TYPE A REPLY').getByRole('textbox', { name: 'Tell us more' }).fill('on my way');
  await screen.next.click();
  await expect(dialog('SELECT A REPLY').getByRole('slider', { name: 'Arrival?' })).toHaveCount(3);
  await screen.submit.click();
  await expect(dialog('Confirm Selection').getByRole('heading')).toBeFocused();
  await screen.confirm.click();
  await expect(screen.replySubmitted).toBeVisible();
  const time = expect.stringMatching(/^\d\d:\d\d$/);
  expect((await answers(backEnd))[0]?.chosenResponses).toEqual([
    { response: 2, freeForm: null },
    { response: 1, freeForm: null },
    { freeForm: 'on my way' },
    { freeForm: time },
  ]);
});

/** As the phone does it: the open dialog ends where the keyboard begins. */
const openKeyboard = (dialog: Locator, height: number) =>
  dialog.evaluate((element, keyboard) => {
    const view = element.firstElementChild as HTMLElement;
    view.style.paddingBottom = `${view.getBoundingClientRect().bottom - innerHeight + keyboard}px`;
  }, height);

test('on a low phone the keyboard leaves room for what is typed and for its button', async ({
  phone,
  backEnd,
}) => {
  // 640 without the bars of the phone.
  await phone.setViewportSize({ width: 360, height: 568 });
  const keyboard = 280;
  const screen = await openFireDrill(phone, backEnd);
  await screen.pickReply(onTheWay);
  await screen.choice(0).click();
  await screen.freeText.fill('on my way');
  await openKeyboard(byId(phone, 'conFreeFormModal'), keyboard);
  const text = await placeAtRest(screen.freeText);
  const button = await placeAtRest(screen.next);
  expect(text.y).toBeGreaterThan(0);
  expect(button.y + button.height).toBeLessThanOrEqual(568 - keyboard);
});

test('a phone answer survives the choice of another country', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  const { search, country, nothingFound, done } = countryPicker(phone);
  await screen.pickReply(callMe);
  await expect(screen.countryCode).toHaveText('(US)');
  await expect(screen.dialCode).toHaveText('+1');
  await screen.phoneNumber.fill('020 7946 0104');
  await screen.countryCode.click();
  await search.fill('zzz');
  await expect(nothingFound).toBeVisible();
  await expect(done).toBeHidden();
  await expect(byId(phone, 'imgBottomNavHome')).toBeHidden();
  await search.fill('united k');
  await country('GB').click();
  await done.click();

  await expect(screen.countryCode).toHaveText('(GB)');
  await expect(screen.dialCode).toHaveText('+44');
  await expect(screen.phoneQuestion).toHaveText('Which number?');
  await expect(screen.phoneNumber).toHaveValue('020 7946 0104');
  await screen.next.click();
  await screen.submit.click();
  await expect(screen.confirmedReply).toHaveText(/^Call me\n\+442079460104\n\d+:\d\d [AP]M$/);
  await screen.confirm.click();
  await expect(screen.replySubmitted).toBeVisible();
  expect((await answers(backEnd))[0]?.chosenResponses).toMatchObject([
    { response: 3 },
    { freeForm: '+442079460104' },
    {},
  ]);
});

test('an answer joins a conference, now and later', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  await screen.pickReply(joinTheCall);
  await screen.confirm.click();
  await expect(screen.conferenceDialog).toBeVisible();
  await expect(screen.conferenceCard).toBeVisible();
  await screen.joinFromDialog.click();
  await expect(screen.conferenceDialog).toBeHidden();

  await screen.back.click();
  await dashboard(phone).openRecentAlert(0);
  await screen.joinFromCard.click();
  await expect(screen.conferenceDialog).toBeHidden();
  await expect.poll(() => dialled(phone)).toEqual(['tel://+15550100177', 'tel://+15550100177']);
});

test('an answer that the service has not taken says so, and can be given again', async ({
  phone,
  backEnd,
}) => {
  const screen = await openFireDrill(phone, backEnd);
  const path = '/notifications/response';
  for (const [title, failure] of [
    ['Not sent', { status: 500 }],
    ['Not sent', { body: { success: false } }],
    ['Not confirmed', { drop: true }],
  ] as const) {
    await backEnd.reply({ method: 'PUT', path, ...failure });
    const letGo = await holdBack(phone, `**${path}`);
    await screen.pickReply(safe);
    await screen.confirm.click();
    await expect(screen.replyButton).toBeDisabled();
    await expect(screen.message).toBeVisible();
    letGo();
    await expect(screen.problemTitle).toHaveText(title);
    await expect(screen.unsent).toHaveText('Safe (Fire drill)');
    await screen.closeUnsent.click();
    await expect(screen.replyButton).toBeEnabled();
  }
  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect(screen.replySubmitted).toBeVisible();
});

test('who has left the alert learns that the answer was not sent, and sends it from there', async ({
  phone,
  backEnd,
}) => {
  const screen = await openFireDrill(phone, backEnd);
  await backEnd.reply({ method: 'PUT', path: '/notifications/response', status: 500 });
  const letGo = await holdBack(phone, '**/notifications/response');
  await screen.pickReply(safe);
  await screen.confirm.click();
  await screen.back.click();
  await dashboard(phone).openRecentAlert(1);
  await expect(screen.title).not.toHaveText('Fire drill');
  letGo();
  await expect(screen.unsent).toHaveText('Safe (Fire drill)');
  await screen.sendAgain.click();
  await expect.poll(() => answers(backEnd)).toHaveLength(2);
  await expect(screen.problemTitle).toBeHidden();
  await screen.back.click();
  await dashboard(phone).openRecentAlert(0);
  await expect(screen.replySubmitted).toBeVisible();
});

test('what a community or risk intelligence asks is answered there, and asks nobody again', async ({
  phone,
  backEnd,
}) => {
  const screen = alertScreen(phone);
  const { newAlert, newAlertTitle, noAlerts, openRecentAlert } = dashboard(phone);
  await backEnd.data('alerts', []);
  await backEnd.data('riskNotifications', []);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  const storm = { title: 'Storm', message: 'Where are you?', options: ['At home', 'At work'] };
  await backEnd.send({ source: 'community', ...storm });
  await expect(newAlertTitle).toHaveText('Storm');
  await newAlert.click();
  await backEnd.reply({ method: 'PUT', path: '/notifications/response', status: 500 });
  await screen.pickReply(0);
  await screen.confirm.click();
  await expect(screen.problemTitle).toHaveText('Not sent');
  await expect(screen.message).toBeVisible();
  await screen.sendAgain.click();
  await expect(screen.replySubmitted).toBeVisible();
  await screen.back.click();

  await backEnd.send({ source: 'riskIntelligence', title: 'Explosion', message: 'Are you safe?' });
  await expect(newAlertTitle).toHaveText('Explosion');
  await newAlert.click();
  await screen.pickReply(0);
  await expect(screen.replyRequired).toBeHidden();
  await screen.back.click();
  await expect(noAlerts).toBeVisible();

  await phone.reload();
  await expect(noAlerts).toBeVisible();
  await openRecentAlert(0);
  await expect(screen.replyButton).toBeVisible();
  await expect(screen.replyRequired).toBeHidden();
  await screen.back.click();
  await openRecentAlert(1);
  await expect(screen.replySubmitted).toBeVisible();
});

test('an answer whose reply is lost is not given twice', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  await backEnd.reply({ method: 'PUT', path: '/notifications/response', isDone: true, drop: true });
  const load = '**/richdetails/**';
  await phone.route(load, (route) => route.abort());
  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect(screen.problemTitle).toHaveText('Not confirmed');
  // The phone looks again by itself, every few seconds.
  await phone.unroute(load);
  await expect(screen.replySubmitted).toBeVisible({ timeout: 20_000 });
  expect(await answers(backEnd)).toHaveLength(1);
});

test('whoever closes the application over an answer is asked about it at the next start', async ({
  phone,
  backEnd,
}) => {
  const screen = await openFireDrill(phone, backEnd);
  await backEnd.reply({ method: 'PUT', path: '/notifications/response', delayMs: 3000, status: 500 });
  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect.poll(() => answers(backEnd)).toHaveLength(1);
  await phone.reload();
  await expect(screen.problemTitle).toHaveText('Not confirmed');
  await expect(screen.unsent).toHaveText('Safe (Fire drill)');
  await screen.sendAgain.click();
  await expect.poll(() => answers(backEnd)).toHaveLength(2);
  await dashboard(phone).openRecentAlert(0);
  await expect(screen.replySubmitted).toBeVisible();
});

test('an alert that was closed meanwhile takes no reply and says so', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  const option = { optionHistoryId: 'o1', text: 'Safe', index: 1, optionType: 0, data: null, followup: null };
  const message = 'The drill is over.';
  await backEnd.data('alerts', [{ id: 'A7', title: 'Fire drill', message, options: [option], closed: true }]);
  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect(screen.confirmLine).toHaveText('This Alert no longer takes replies.');
  await expect(screen.sendAgain).toBeHidden();
  await screen.closeUnsent.click();
  await expect(screen.message).toContainText(message);
  await expect(screen.replyButton).toBeHidden();
});

test('nothing is confirmed while the network is gone', async ({ phone, backEnd, context }) => {
  const screen = await openFireDrill(phone, backEnd);
  await screen.pickReply(safe);
  await context.setOffline(true);
  await screen.confirm.click();
  await expect(screen.confirmLine).toContainText('Please connect to a network');
  await context.setOffline(false);
  await expect(screen.confirmLine).toHaveText('Your Response:');
  expect(await answers(backEnd)).toEqual([]);
  await screen.confirm.click();
  await expect(screen.replySubmitted).toBeVisible();
});

test('an expired session leaves nothing of the answer behind', async ({ phone, backEnd }) => {
  const screen = await openFireDrill(phone, backEnd);
  await backEnd.reply({ method: 'PUT', path: '/notifications/response', status: 401 });
  await screen.pickReply(safe);
  await screen.confirm.click();
  await expect(byId(phone, 'txtWorkspaceInstructions')).toBeVisible();
  // The notice of the sign-in screen is the only dialog left.
  await expect(screen.confirmTitle).toHaveText('Session Timeout');
  await expect(screen.replyDialog).toBeHidden();
});

test('without a network nobody is signed out for the sake of a file', async ({ phone, backEnd, context }) => {
  const { attachment, problemTitle, closeProblem } = await openFireDrill(phone, backEnd);
  await context.setOffline(true);
  for (const control of [attachment(1), byId(phone, 'lnkAuth')]) {
    await control.click();
    await expect(problemTitle).toHaveText('Offline Connection');
    await closeProblem.click();
  }
  expect(await phone.evaluate(() => localStorage.getItem('IS_LOGGED_IN'))).toBe('true');
});

test('files open in the viewer, and a refusal says why', async ({ phone, backEnd }) => {
  const { attachment, problemTitle, closeProblem, message } = alertScreen(phone);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await dashboard(phone).newAlert.click();
  for (const [place, title] of [
    [2, 'File Unavailable'],
    [3, 'Insufficient Permission'],
  ] as const) {
    await attachment(place).click();
    await expect(problemTitle).toHaveText(title);
    await closeProblem.click();
  }
  await attachment(1).click();
  await expect(phone.getByText('photo.jpg')).toBeVisible();
  const pictures = async () => (await requestsTo(backEnd, '/Files/photo')).filter(({ query }) => query.v);
  await expect.poll(pictures).toMatchObject([{ status: 200 }]);
  await byId(phone, 'btnNavBackButtonBack').click();
  await expect(message).toBeVisible();
});
