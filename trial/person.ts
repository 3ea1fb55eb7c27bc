// How people find their way in the application: to its home, into it, out of it, and through its dialogs.
import { setTimeout as wait } from 'node:timers/promises';

import type { Chance } from './chance';
import type { User } from './people';
import type { Phone } from './phone';
import type { World } from './world';

export const hasWorked = (step: Promise<unknown>): Promise<boolean> =>
  step.then(
    () => true,
    () => false,
  );

const signInByCode = async (phone: Phone, { person: { email = '' }, accounts }: User): Promise<void> => {
  await phone.type('inpEmailAddressVerify', email);
  await phone.tap('btnRequestCode');
  await phone.tap('btnOK');
  await phone.type('inpEnterVerificationCode', '123456');
  await phone.tap('btnNextButton');
  if (accounts.length === 1) return;
  await phone.tap('btnAccount0');
  await phone.tap('btnSelectAccount');
};

/** A sender signs in on the console's page. */
const signIn = async ({ phone, user, memory }: World): Promise<void> => {
  if (memory.sessionEndedAt < memory.signedInAt) memory.strandedAt.push(Date.now());
  memory.signInBegunAt = Date.now();
  await phone.type('inpWorkspace', 'acme');
  await phone.tap('btnWorkspaceNext');
  if (user.isSender) return phone.tap('lnkUserName');
  await signInByCode(phone, user);
  return phone.id('conSOSSlider').waitFor();
};

/** The console: signs in there, or turns to the side with the person's own alerts. */
const leaveConsole = async ({ phone, user }: World): Promise<void> => {
  const page = phone.page.frameLocator('[data-testid$=":id/webPageView"] iframe');
  const name = page.getByLabel('User name');
  const menu = phone.id('imgBottomNavHamburger');
  await name
    .or(page.getByRole('button', { name: 'Send alert' }))
    .first()
    .waitFor();
  if (await name.isVisible()) {
    await name.fill(user.person.username ?? '');
    await page.getByLabel('Password').fill(user.person.password ?? '');
    await page.getByRole('button', { name: 'Sign in' }).click();
  }
  await menu.click();
  await phone.tap('mnuRecipientSender');
  await phone.tap('mnuDashboard');
  await phone.id('conSOSSlider').waitFor();
};

const openSettings = async (world: World): Promise<void> => {
  await goHome(world);
  await world.phone.tap('imgBottomNavHamburger');
  await world.phone.tap('mnuAppSettings');
};

/** Nobody leaves without having read what the question says of things that wait. */
const readingMs = 1000;

export const signOut = async (world: World): Promise<void> => {
  const { phone } = world;
  await openSettings(world);
  await phone.tap('btnSignOut');
  if (await phone.isThere('txtPopupDescription2')) await wait(readingMs);
  await phone.tap('btnCONFIRM');
  await phone.id('inpWorkspace').waitFor();
  world.memory.sessionEndedAt = Date.now();
};

export const switchAccount = async (world: World, account: string): Promise<void> => {
  const { phone, user } = world;
  await openSettings(world);
  await phone.tap('txtAccountItem');
  await phone.tap(`btnAccount${user.accounts.indexOf(account)}`);
  await phone.tap('btnSwitchAccount');
  // It asks only where something would be left behind.
  if (await phone.isThere('txtPopupDescription2')) {
    await wait(readingMs);
    await phone.tap('btnCONFIRM');
  }
  await phone.id('conSOSSlider').waitFor();
};

const wayOut = /:id\/(btn(\w*(Back|Close|Cancel)\w*|CANCEL|DISCARD|DONE)|mnuCloseButton|\w*BackPress)$/;

/** Presses whatever leads out of here. */
export const leave = async ({ page }: Pick<Phone, 'page'>): Promise<void> => {
  const buttons = await page
    .locator('[data-testid*=":id/btn"], [data-testid$="mnuCloseButton"], [data-testid$="BackPress"]')
    .locator('visible=true')
    .all();
  for (const button of buttons.reverse()) {
    const id = await button.getAttribute('data-testid', { timeout: 500 }).catch(() => null);
    if (wayOut.test(id ?? '') && (await hasWorked(button.click({ timeout: 500 })))) return;
  }
};

const isHome = async (phone: Phone): Promise<boolean> =>
  (await hasWorked(phone.id('imgBottomNavHome').click({ timeout: 700 }))) &&
  hasWorked(phone.id('conSOSSlider').click({ trial: true, timeout: 2500 }));

/** Back to the home screen, signed in. Returns whether there was a way. */
export const goHome = async (world: World, longestMs = 40_000): Promise<boolean> => {
  const { phone, memory } = world;
  const end = Date.now() + longestMs;
  while (Date.now() < end) {
    if (phone.diary.now('dialog')) await wait(200);
    else if (memory.letsTimerEnd && (await phone.isThere('txtSOSCountDown'))) await wait(500);
    // The dialog about an ended session leads to the emergency numbers.
    else if (await phone.isThere('conSOSModal')) await hasWorked(phone.id('btnSOSCancel').click());
    else if (await phone.isThere('inpWorkspace')) await hasWorked(signIn(world));
    else if (await phone.isThere('webPageView')) await hasWorked(leaveConsole(world));
    else if (await isHome(phone)) {
      memory.signedInAt = memory.signInBegunAt;
      return true;
    } else await leave(phone);
  }
  return false;
};

/** Questions that belong to an act, which answers them itself. */
const ownQuestions = /^(Emergency SOS$|Confirm |Sign Out|Verification Code)/;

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
