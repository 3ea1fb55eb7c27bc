import type { Page, Route } from '@playwright/test';

import { type BackEnd, byId, expect, test } from './fixtures';
import { keptByPages, portalPage } from './screens/portalPage';
import { invitation, registration } from './screens/registration';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';

const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const secret = (phone: Page, key: string) =>
  phone.evaluate((name) => window.phone.secureStorage.get(name), key);
const posted = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.method === 'POST' && request.path === path);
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
    await expect.poll(() => stored(phone, 'INVITATION_CODE')).toBe('TRAVEL1');

    await expect.poll(() => keptByPages(phone)).toHaveLength(2);
    await settings(phone).open();
    await settings(phone).signOut();
    await expect(entry.code).toHaveValue('TRAVEL1');
    await expect.poll(() => keptByPages(phone)).toEqual([]);
    await expect.poll(() => secret(phone, 'jwt')).toBeNull();
    await entry.next.click();
    await expect(portal.userName).toHaveValue('');
  });

  test('may register in the region that they have chosen', async ({ phone }) => {
    await invitation(phone).open('TRAVEL2');
    await signIn(phone).regionEU.click();
    await signIn(phone).regionNext.click();
    await registration(phone).start.click();
    await expect(registration(phone).firstName).toBeVisible();
  });

  test('registers, completes the profile and signs in', async ({ phone }) => {
    const portal = portalPage(phone);
    const form = registration(phone);
    await invitation(phone).open('TRAVEL1');
    await form.start.click();
    await form.firstName.fill('Nora');
    await form.lastName.fill('Lind');
    await expect(form.namesNext).toBeDisabled();
    await form.agreement.click();
    await byId(phone, 'lnkPrivacyPolicy').click();
    await portal.exit.click();
    // A look at the terms takes nothing away.
    await expect(form.firstName).toHaveValue('Nora');
    await form.namesNext.click();

    await form.username.fill('nora1');
    await form.password.fill('Nora1');
    await expect(form.rule('MinLength')).toHaveText('• Minimum 8 characters');
    await expect(form.rule('MinLength')).not.toBeChecked();
    await expect(form.rule('NotUserName')).not.toHaveCSS('text-decoration-line', 'line-through');
    await form.chooseAccount({ username: 'nora', password: 'Password1!' });
    await form.email.fill('nora@farovia.test');
    await form.requestCode.click();
    await form.ok.click();
    await signIn(phone).enterCode();
    await phone.getByPlaceholder('Enter phone number').first().fill('2025550100');
    await byId(phone, 'btnDoneButton').click();
    await expect(form.success).toBeVisible();
    await expect.poll(() => secret(phone, 'jwt')).toBeNull();
    await form.goOn.click();
    await portal.signIn('nora');
    await expect(homeTab(phone)).toBeVisible();
  });

  test('hears of the new account, though the application was closed over the profile', async ({ phone }) => {
    const form = registration(phone);
    await invitation(phone).open('TRAVEL1');
    await form.start.click();
    await form.firstName.fill('Nora');
    await form.lastName.fill('Lind');
    await form.agreement.click();
    await form.namesNext.click();
    await form.chooseAccount({ username: 'nora', password: 'Password1!' });
    await form.email.fill('nora@farovia.test');
    await form.requestCode.click();
    await form.ok.click();
    await signIn(phone).enterCode();
    await phone.getByPlaceholder('Enter phone number').first().waitFor();
    await phone.reload();
    await expect(form.success).toBeVisible();
    await form.goOn.click();
    await portalPage(phone).signIn('nora');
    await expect(phone.getByPlaceholder('Enter phone number').first()).toBeVisible();
  });
});

test.describe('a member of the community', () => {
  test.use({ brand: 'ardenix' });

  test('types only the password anew when the phone closes the application over the mail', async ({
    phone,
    backEnd,
  }) => {
    const form = registration(phone);
    await form.open('Mary', 'Lee');
    await form.chooseAccount({ username: 'mlee', password: 'Abc12!' });
    await form.email.fill('mary@ardenix.test');
    await form.requestCode.click();
    await expect(form.ok).toBeVisible();
    expect(await secret(phone, 'REQUESTED_CODE')).not.toContain('Abc12!');
    await phone.reload();

    await expect(form.username).toHaveValue('mlee');
    await expect(form.password).toHaveValue('');
    await form.chooseAccount({ username: 'mlee', password: 'Abc12!' });
    await signIn(phone).enterCode();
    await expect(form.success).toBeVisible();
    expect(await posted(backEnd, '/api/v1/Signup')).toMatchObject([
      { body: { firstName: 'Mary', lastName: 'Lee', username: 'mlee', deviceAddress: 'mary@ardenix.test' } },
    ]);
    await expect.poll(() => secret(phone, 'REQUESTED_CODE')).toBeNull();
  });

  test('registers and then signs in', async ({ phone, backEnd }) => {
    const form = registration(phone);
    const code = signIn(phone);
    await form.open('Mary Ann', 'Lee ');

    // A name that somebody has takes nothing away that was typed.
    await form.chooseAccount({ username: 'mia', password: 'Abc12!' });
    await expect(form.usernameError).toHaveText('Username not available. Please try again.');
    await expect(form.password).toHaveValue('Abc12!');
    for (const id of ['Chars', 'Number', 'Lowercase', 'Uppercase', 'Special']) {
      await expect(form.rule(id)).toHaveCSS('text-decoration-line', 'line-through');
      await expect(form.rule(id)).toBeChecked();
    }
    await form.username.fill('mlee');
    await backEnd.reply({ method: 'POST', path: '/ValidateUsername', drop: true });
    await form.accountNext.click();
    await expect(form.dialogTitle).toHaveText('Offline Connection');
    await form.ok.click();
    await form.accountNext.click();

    await form.email.fill('mia@ardenix.test');
    await form.requestCode.click();
    await expect(form.dialogTitle).toHaveText('Already Registered');
    await form.cancel.click();
    const errors = [{ Message: 'One reason.' }, { Message: 'Another one.' }];
    await backEnd.reply({ method: 'POST', path: '/SendVerificationCode', status: 403, body: { errors } });
    await form.requestCode.click();
    await expect(form.dialogText).toHaveText('One reason.\nAnother one.', { useInnerText: true });
    await form.ok.click();
    // Services may say "taken" in other words than usual.
    await backEnd.reply({ method: 'POST', path: '/SendVerificationCode', isDone: true, status: 204 });
    await backEnd.reply({ method: 'PUT', path: '/contact', isDone: true, status: 204 });
    await form.email.fill('mary@ardenix.test');
    await form.requestCode.click();
    await form.ok.click();

    await expect(code.codeNext).toHaveText('Next');
    await code.enterCode('654321');
    await expect(code.codeError).toHaveText('The verification code you entered is incorrect.');
    // The service takes the person, but its answer is lost. The code has done its work by then.
    const loseAnswer = async (route: Route) => {
      await route.fetch({
        url: route
          .request()
          .url()
          .replace(/[\w.]+localhost/, '127.0.0.1'),
      });
      await route.abort();
    };
    await phone.route('**/api/v1/Signup', loseAnswer, { times: 1 });
    await code.enterCode();
    await expect(form.dialogTitle).toHaveText('Offline Connection');
    await form.ok.click();
    await code.codeNext.click();
    await expect(form.success).toBeVisible();
    const [signUp] = (await posted(backEnd, '/api/v1/Signup')).slice(-1);
    expect(signUp?.body).toMatchObject({
      firstName: 'Mary Ann',
      lastName: 'Lee',
      username: 'mlee',
      deviceType: 1,
      returnUrl: expect.stringMatching(/^\/connect\/authorize\/callback\?/),
    });
    const saved = (await backEnd.requests()).find(({ method }) => method === 'PUT');
    expect(saved?.body).toMatchObject({ firstName: 'Mary Ann', registrationIncomplete: false });
    await expect.poll(() => secret(phone, 'jwt')).toBeNull();
    expect(await phone.evaluate(() => JSON.stringify(localStorage))).not.toContain('Abc12!');

    await form.goOn.click();
    const portal = portalPage(phone);
    await portal.signIn('mlee', 'Abc12!');
    await expect(homeTab(phone)).toBeVisible();
  });
});
