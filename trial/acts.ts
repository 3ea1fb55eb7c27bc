// What a person does with the application. An act ends with the press: nobody waits for what comes of it.
import { setTimeout as wait } from 'node:timers/promises';

import type { BackEnd } from '../services/connect';
import type { Chance } from './chance';
import { switchAccount } from './person';
import type { Phone } from './phone';
import type { TrialAlert, World } from './world';

export const answers = ['I am safe', 'I need help', 'I am on my way'];

const toOption = (id: string) => (text: string, at: number) => ({
  optionHistoryId: `${id}-${at}`,
  text,
  index: at + 1,
  optionType: 0,
  data: null,
  followup: null,
});

/** Nobody waits for it: home has good news at first. */
const makeAlert = (title: string) => {
  const id = `trial-${title.toLowerCase().replace(' ', '-')}`;
  return { id, title, message: `${title}: say how you are.`, options: answers.map(toOption(id)), read: true };
};

export const alerts = ['Flood', 'Gas leak', 'Storm', 'Power cut', 'Fire drill'].map(makeAlert);

/** Only who has signed in on the console's page can answer these. */
export const communityAlerts = ['Dam break', 'Forest fire'].map((title) => ({
  ...makeAlert(title),
  workspace: 'acme',
}));

export const question: TrialAlert = {
  id: 'trial-question',
  title: 'Are you safe?',
  message: 'An explosion near your office.',
};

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

/** One that is answered already can't be answered again. */
const answerOpenAlert = async (phone: Phone, chance: Chance): Promise<void> => {
  const reply = phone.id('btnReplyButton');
  await reply.or(phone.id('btnReplySubmitted')).first().waitFor();
  if (!(await reply.isVisible())) return;
  await reply.click();
  await phone.tap(`grpAlertResponse${chance.pick([0, 1, 2])}`);
  await phone.tap('btnConfirm');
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

export const push = (services: BackEnd, { id: notificationId, message }: TrialAlert): Promise<void> =>
  services.push({ pushPayload: { notificationId, message } });

const fire = { id: 'fire', title: 'Fire in Soho' };

/** Something happens nearby, becomes another, or is over. */
export const changeEvents: Act = async ({ services, events }, chance) => {
  const severities = ['low', 'high', 'extreme'].filter((each) => each !== events.at(-1)?.all[0]?.severity);
  const isOver = events.at(-1)?.all.length === 1 && chance.happens(0.4);
  const all = isOver ? [] : [{ ...fire, severity: chance.pick(severities) }];
  await services.data('riskEvents', all);
  events.push({ since: Date.now(), all });
};

export type Act = (world: World, chance: Chance) => Promise<void>;

const callForHelp: Act = async ({ phone }, chance) => {
  await phone.id('conSOSSlider').press('Enter');
  await phone.tap('btnCONFIRM');
  const [alertOnly, number] = [phone.id('btnSOSSendAlertOnly'), phone.id('btnSOSCustomNumber')];
  // An organisation that has a number for a panic offers nothing else.
  const panicNumber = phone.id('btnSOSPanicNumber');
  await alertOnly.or(panicNumber).first().waitFor();
  const isPanic = await panicNumber.isVisible();
  const ms = chance.between(1000, 15_000);
  if (isPanic) return phone.telephone(() => panicNumber.click(), ms);
  // While the last alert is on its way, a number is only called.
  const isCalled = chance.happens(0.5) && (await number.isVisible()) && (await alertOnly.isEnabled());
  return isCalled ? phone.telephone(() => number.click(), ms) : alertOnly.click();
};

export const acts = {
  callForHelp,
  /** In a panic. */
  sayHowIAm: async (world, chance) => {
    const { phone } = world;
    if (!(await phone.isThere('txtSOSPanicBanner'))) return callForHelp(world, chance);
    await phone.tap('btnEditSOSBanner');
    await phone.tap(chance.happens(0.7) ? 'btnSafe' : 'btnNotSafe');
    return undefined;
  },
  startOrStopTimer: async ({ phone, memory }, chance) => {
    await phone.tap('imgBottomNavHamburger');
    await phone.tap('mnuSOSTimer');
    if ((await phone.id('btnSOSTimerSubmit').innerText()) === 'START TIMER') {
      memory.letsTimerEnd = chance.happens(0.5);
      // The shortest one: it may end before the run does.
      await phone.page.getByRole('slider', { name: 'Minutes' }).press('ArrowUp');
    }
    await phone.tap('btnSOSTimerSubmit');
  },
  switchAccount: (world, chance) => switchAccount(world, chance.pick(world.user.accounts)),
  /** It may change, or end, while its card is open. */
  watchEvent: async (world, chance) => {
    const { phone, events } = world;
    if (events.at(-1)?.all.length === 0) await changeEvents(world, chance);
    await phone.id('conEvent').press('Enter');
    await phone.id('txtRiskIntelEventTitle').waitFor();
    if (chance.happens(0.7)) await changeEvents(world, chance);
    await wait(chance.between(5000, 15_000));
  },
  answer: async ({ phone, memory }, chance) => {
    const account = phone.diary.account();
    const isNew = ({ title }: TrialAlert) =>
      !phone.diary.presses.some((press) => press.alert === title && press.account === account);
    const news = alerts.filter(isNew);
    memory.alert = chance.pick(news.length > 0 ? news : alerts);
    await openAlert(phone, memory.alert);
    await answerOpenAlert(phone, chance);
  },
  answerCommunity: async ({ phone }, chance) => {
    await openAlert(phone, chance.pick(communityAlerts));
    await answerOpenAlert(phone, chance);
  },
  /** "Are you safe?", which the security desk asks. */
  answerQuestion: async ({ phone }, chance) => {
    await openAlert(phone, question);
    await phone.tap('btnReplyButton');
    await phone.tap(`grpAlertResponse${chance.happens(0.7) ? 0 : 1}`);
  },
  changeAnswer: async ({ phone, memory }, chance) => {
    await openAlert(phone, memory.alert ?? chance.pick(alerts));
    await answerOpenAlert(phone, chance);
  },
  report: async ({ phone, memory }, chance) => {
    const title = `Smoke ${memory.reports.length + 1}`;
    const added = chance.pick([0, 0, 1, 2]);
    await phone.tap('btnMapCardSentrel');
    await phone.tap('btnNEXT');
    await phone.type('inpSentrelIncidentTitle', title);
    await phone.type('inpSentrelIncidentDetails', 'Third floor');
    // What the application was closed over is still in the form.
    const kept = await phone.page.locator('[data-testid*=":id/imgSentrelPhoto"]').count();
    const photos = kept + added;
    for (let number = kept + 1; number <= photos; number += 1) await addPhoto(phone, number);
    await phone.tap('btnNEXT');
    memory.reports.push({ title, photos, account: phone.diary.account() });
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

export type ActName = keyof typeof acts;
