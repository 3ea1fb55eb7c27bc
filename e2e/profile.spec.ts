import { accounts } from '../services/data/people';
import { invitations } from '../services/data/workspaces';
import { byId, expect, grantLocation, holdBack, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { placeSearch } from './screens/placeSearch';
import { portalPage } from './screens/portalPage';
import { invitation } from './screens/registration';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';
import { travel } from './screens/travel';

test.use({ brand: 'farovia' });

const stored = { INVITATION_CODE_INFO: JSON.stringify(invitations[0]?.info) };
const leo = { address: 'leo@farovia.test', consoleUser: 'leo', workspace: 'farovia', stored };

test('a traveller changes the profile; what the portal refuses stays in the form', async ({
  phone,
  backEnd,
}) => {
  const { open, name, row } = settings(phone);
  const firstName = phone.getByRole('textbox', { name: 'First Name' });
  const done = byId(phone, 'btnDoneButton');
  const saves = async () => (await backEnd.requests()).filter(({ method }) => method === 'PUT');
  const loads = async () => (await backEnd.requests()).filter(({ path }) => path.endsWith('/contact'));
  const readAlert = async () => {
    await backEnd.push({ pushPayload: { notificationId: 'A7', message: 'Leave the building' } });
    await phone.waitForFunction(() => window.phone.notifications.length > 0);
    await phone.evaluate(() => window.phone.tapNotification(0));
    // What is covered is taken down.
    await expect(done).toHaveCount(0);
    await alertScreen(phone).back.click();
  };
  await startSignedIn(phone, backEnd, leo);
  await open();
  await expect(row('Training')).toBeVisible();
  await byId(phone, 'btnEditProfileButton').click();
  await expect(firstName).toHaveValue('Leo');
  await readAlert();
  await expect(firstName).toHaveValue('Leo');
  expect(await loads()).toHaveLength(2);
  await firstName.fill('');
  await firstName.hover();
  await phone.mouse.wheel(0, 5000);
  await expect(firstName).not.toBeInViewport();
  await done.click();
  await expect(phone.getByRole('alert')).toHaveText('This is a required field');
  await expect(firstName).toBeInViewport();
  expect(await saves()).toEqual([]);

  await firstName.fill('Mary Ann');
  await readAlert();
  await expect(firstName).toHaveValue('Mary Ann');
  await backEnd.reply({ method: 'PUT', path: '/contact', status: 400 });
  await done.click();
  await expect(phone.getByText('Profile update failed (400).')).toBeVisible();
  await expect(firstName).toHaveValue('Mary Ann');
  await byId(phone, 'btnCancelButton').click();
  await expect(name).toHaveText('Leo Duarte');

  await backEnd.reply({ method: 'GET', path: '/contact', status: 500 });
  await byId(phone, 'btnEditProfileButton').click();
  await byId(phone, 'btnLoadAgain').click();
  await firstName.fill('Mary Ann');
  await done.click();
  await expect(name).toHaveText('Mary Ann Duarte');
});

test('a slow portal locks nobody in, and takes nothing that was typed after DONE', async ({
  phone,
  backEnd,
}) => {
  const { open, name } = settings(phone);
  const entry = (label: string) => phone.getByRole('textbox', { name: label });
  const done = byId(phone, 'btnDoneButton');
  await phone.clock.install();
  await startSignedIn(phone, backEnd, leo);
  await open();
  await byId(phone, 'btnEditProfileButton').click();
  await entry('First Name').fill('Mary Ann');
  const letGo = await holdBack(phone, '**/contact');
  await done.click();
  await expect(byId(phone, 'imgLoading')).toBeVisible();
  await phone.clock.fastForward(20_000);
  await entry('Middle Name').fill('Typed while waiting');
  await expect(done).toBeDisabled();
  letGo();
  await expect(phone.getByText('Profile updated successfully.')).toBeVisible();
  await expect(entry('Middle Name')).toHaveValue('Typed while waiting');
  await done.click();
  await expect(name).toHaveText('Mary Ann Duarte');
});

const leoIsNew = { ...accounts.find(({ id }) => id === 'c-51'), isNew: true };

test('whom an alert leads home from the first profile finds all there, though the account comes late', async ({
  phone,
  backEnd,
  context,
}) => {
  const fire = { id: 'fire', workspace: 'farovia', title: 'Fire', message: 'Leave the building' };
  const aroundMe = placeSearch(phone).button;
  await grantLocation(context);
  await phone.clock.install();
  await backEnd.data('accounts', [leoIsNew]);
  await backEnd.data('alerts', [fire]);
  await backEnd.reply({ method: 'GET', path: '/authenticated', status: 503 });
  await invitation(phone).open('TRAVEL1');
  await portalPage(phone).signIn('leo');
  await phone.getByRole('textbox', { name: 'First Name' }).waitFor();
  await backEnd.push({ pushPayload: { notificationId: 'fire', message: fire.message } });
  await phone.waitForFunction(() => window.phone.notifications.length > 0);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(alertScreen(phone).message).toHaveText(fire.message);
  await byId(phone, 'imgBottomNavHome').click();
  await expect(byId(phone, 'conSOSSlider')).toBeVisible();
  await expect(aroundMe).toBeHidden();
  await phone.clock.fastForward(60_000);
  await expect(aroundMe).toBeVisible();
});

test('a portal that fails locks no new traveller in; a refusal names the field', async ({
  phone,
  backEnd,
}) => {
  const profile = phone.getByRole('textbox', { name: 'First Name' });
  const done = byId(phone, 'btnDoneButton');
  const goHome = byId(phone, 'btnGoToDashboard');
  await backEnd.data('accounts', [leoIsNew]);
  await invitation(phone).open('TRAVEL1');
  await portalPage(phone).signIn('leo');
  await profile.waitFor();
  await expect(goHome).toBeHidden();
  const email = phone.getByRole('textbox', { name: 'E-mail' });
  await email.fill('leo@farovia');
  await done.click();
  await expect(phone.getByRole('alert').getByText('This address is not valid.')).toBeVisible();

  await goHome.click();
  await expect(byId(phone, 'imgBottomNavHome')).toBeVisible();
  await backEnd.reply({ method: 'GET', path: '/contact/form', status: 500 });
  await phone.reload();
  await expect(byId(phone, 'btnLoadAgain')).toBeVisible();
  await byId(phone, 'btnSignOut').click();
  await byId(phone, 'btnCONFIRM').click();
  await expect(invitation(phone).code).toHaveValue('TRAVEL1');
  await invitation(phone).next.click();
  await portalPage(phone).signIn('leo');
  await profile.waitFor();
  await done.click();
  await goHome.click();
  await expect(byId(phone, 'imgBottomNavHome')).toBeVisible();
  await phone.reload();
  await expect(byId(phone, 'imgBottomNavHome')).toBeVisible();
});

test('a traveller whose session has ended signs in again', async ({ phone, backEnd, context }) => {
  const { dialogTitle, ok } = signIn(phone);
  const home = placeSearch(phone).button;
  await grantLocation(context);
  await invitation(phone).open('TRAVEL1');
  await portalPage(phone).signIn('leo');
  await expect(home).toBeVisible();
  await backEnd.reply({ method: 'GET', path: '/itineraries', status: 401 });
  await backEnd.reply({ method: 'POST', path: '/auth/token/identity', status: 400 });
  await travel(phone).open();
  await expect(dialogTitle).toHaveText('Session Timeout');
  await ok.click();
  await invitation(phone).next.click();
  await portalPage(phone).signIn('leo');
  await expect(home).toBeVisible();
});
