// What a person does with the application. An act ends with the press: nobody waits for what comes of it.
import { setTimeout as wait } from 'node:timers/promises';

import type { Chance } from './chance';
import type { Phone } from './phone';
import type { Services } from './services';
import type { TrialAlert, World } from './world';

const answers = ['I am safe', 'I need help', 'I am on my way'];

export const alerts = ['Flood', 'Gas leak', 'Storm', 'Power cut', 'Fire drill'].map((title, place) => ({
  id: `trial-${place}`,
  title,
  message: `${title}: say how you are.`,
  options: answers.map((text, at) => ({
    optionHistoryId: `${place}-${at}`,
    text,
    index: at + 1,
    optionType: 0,
    data: null,
    followup: null,
  })),
}));

const alertRow = (phone: Phone, message: string) =>
  phone.page
    .locator('[data-testid$=":id/conAlert"]')
    .filter({ hasText: message })
    .locator('visible=true')
    .first();

export const openAlert = async (phone: Phone, { message }: TrialAlert): Promise<void> => {
  await phone.tap('imgBottomNavInbox');
  await alertRow(phone, message).click();
};

const makePhoto = async ({ page }: Phone, name: string) => {
  const address = await page.evaluate(() => document.createElement('canvas').toDataURL('image/jpeg'));
  const buffer = Buffer.from(address.replace(/.*,/, ''), 'base64');
  return { name: `${name}.jpg`, mimeType: 'image/jpeg', buffer };
};

const addPhoto = async (phone: Phone, number: number): Promise<void> => {
  await phone.tap('conSentrelAddPhoto');
  const picker = phone.page.waitForEvent('filechooser');
  picker.catch(() => undefined);
  await phone.tap('btnFromLibrary');
  await (await picker).setFiles(await makePhoto(phone, `photo-${number}`));
  await phone.id(`conSentrelPhoto${number}`).waitFor();
};

/** One that is answered already can't be answered again. */
const answerOpenAlert = async (phone: Phone, chance: Chance): Promise<void> => {
  const reply = phone.id('btnReplyButton');
  await reply.or(phone.id('btnReplySubmitted')).first().waitFor();
  if (!(await reply.isVisible())) return;
  await reply.click();
  await phone.tap(`grpAlertResponse${chance.pick([0, 1, 2])}`);
  await phone.tap('btnConfirm');
};

export const push = (services: Services, { id: notificationId, message }: TrialAlert): Promise<void> =>
  services.push({ pushPayload: { notificationId, message } });

export type Act = (world: World, chance: Chance) => Promise<void>;

export const acts = {
  callForHelp: async ({ phone }) => {
    await phone.id('conSOSSlider').press('Enter');
    await phone.tap('btnCONFIRM');
    await phone.tap('btnSOSSendAlertOnly');
  },
  answer: async ({ phone, memory }, chance) => {
    memory.alert = chance.pick(alerts);
    await openAlert(phone, memory.alert);
    await answerOpenAlert(phone, chance);
  },
  changeAnswer: async ({ phone, memory }, chance) => {
    await openAlert(phone, memory.alert ?? chance.pick(alerts));
    await answerOpenAlert(phone, chance);
  },
  report: async ({ phone, memory }, chance) => {
    const report = { title: `Smoke ${memory.reports.length + 1}`, photos: chance.pick([0, 0, 1, 2]) };
    await phone.tap('btnMapCardSentrel');
    await phone.tap('btnNEXT');
    await phone.type('inpSentrelIncidentTitle', report.title);
    await phone.type('inpSentrelIncidentDetails', 'Third floor');
    for (let number = 1; number <= report.photos; number += 1) await addPhoto(phone, number);
    await phone.tap('btnNEXT');
    memory.reports.push(report);
    await phone.tap('btnSEND');
  },
  checkInOrOut: async ({ phone }) => {
    if (await phone.isThere('btnMapCardCheckOut')) {
      await phone.tap('btnMapCardCheckOut');
      await phone.tap('btnCHECKOUT');
    } else {
      await phone.tap('btnMapCardCheckIn');
      await phone.tap('btnNEXT');
      await phone.tap('btnConfirmCheckIn');
    }
    await phone.tap('btnOK');
  },
  openNotification: async ({ phone, services }, chance) => {
    await push(services, chance.pick(alerts));
    await phone.page.waitForFunction(() => window.phone.notifications.length > 0);
    await phone.page.evaluate(() => window.phone.tapNotification(0));
  },
  readAlert: async ({ phone }, chance) => openAlert(phone, chance.pick(alerts)),
} satisfies Record<string, Act>;

/** Whoever finds the sign-in page later signs in again. */
export const signOut = async (phone: Phone): Promise<void> => {
  await goHome(phone);
  await phone.tap('imgBottomNavHamburger');
  await phone.tap('mnuAppSettings');
  await phone.tap('btnSignOut');
  await phone.tap('btnCONFIRM');
  await phone.id('inpWorkspace').waitFor();
};

const signIn = async (phone: Phone): Promise<void> => {
  await phone.type('inpWorkspace', 'acme');
  await phone.tap('btnWorkspaceNext');
  await phone.type('inpEmailAddressVerify', 'ann@acme.test');
  await phone.tap('btnRequestCode');
  await phone.tap('btnOK');
  await phone.type('inpEnterVerificationCode', '123456');
  await phone.tap('btnNextButton');
  await phone.id('imgBottomNavHome').waitFor();
};

const wayOut = /:id\/btn(\w*(Back|Close|Cancel)\w*|CANCEL|DISCARD|DONE)$/;

const hasWorked = (step: Promise<unknown>): Promise<boolean> =>
  step.then(
    () => true,
    () => false,
  );

/** Presses whatever leads out of here. */
const leave = async ({ page }: Phone): Promise<void> => {
  const buttons = await page.locator('[data-testid*=":id/btn"]').locator('visible=true').all();
  for (const button of buttons.reverse()) {
    const id = await button.getAttribute('data-testid', { timeout: 500 }).catch(() => null);
    if (wayOut.test(id ?? '') && (await hasWorked(button.click({ timeout: 500 })))) return;
  }
};

const isHome = async (phone: Phone): Promise<boolean> =>
  (await hasWorked(phone.id('imgBottomNavHome').click({ timeout: 700 }))) &&
  hasWorked(phone.id('conSOSSlider').click({ trial: true, timeout: 700 }));

/** Back to the home screen, signed in. Returns whether there was a way. */
export const goHome = async (phone: Phone, longestMs = 40_000): Promise<boolean> => {
  const end = Date.now() + longestMs;
  while (Date.now() < end) {
    if (phone.diary.now('dialog')) await wait(300);
    else if (await phone.isThere('inpWorkspace')) await hasWorked(signIn(phone));
    else if (await isHome(phone)) return true;
    else await leave(phone);
  }
  return false;
};

/** Questions that belong to an act, which answers them itself. */
const ownQuestions = /^(Emergency SOS|Confirm |Sign Out|Verification Code)/;

/** Reads every dialog for a moment, then presses one of its buttons. Ends when the phone is put away. */
export const readDialogs = async ({ page, diary }: Phone, chance: Chance): Promise<void> => {
  const buttons = page
    .locator('[role="dialog"]:not([inert]) [data-testid*=":id/btn"]')
    .locator('visible=true');
  while (!page.isClosed()) {
    await wait(100);
    const dialog = diary.now('dialog');
    if (!dialog) continue;
    const isOwn = ownQuestions.test(dialog.title ?? '');
    const until = dialog.since + (isOwn ? 7000 : chance.between(1200, 3500));
    const isUp = () => diary.now('dialog') === dialog;
    while (isUp() && Date.now() < until) await wait(50);
    if (!isUp()) continue;
    const texts = await buttons.allInnerTexts().catch(() => []);
    if (texts.length === 0) continue;
    await hasWorked(buttons.nth(chance.pick([...texts.keys()])).click({ timeout: 1000 }));
  }
};
