import { signInAtCompany } from '../../e2e/screens/companySignIn';
import type { BackEnd } from '../../services/connect';
import { expect, test } from './fixtures';
import { openHome, signInOnPage, start } from './openHome';

/** Requests that the service has dealt with. */
const answered = async (backEnd: BackEnd, wanted: RegExp) =>
  (await backEnd.requests()).filter(({ path, status }) => status && wanted.test(path));

const answers = ['I am safe', 'I need help'];

test('a new phone gets from its first page to the home screen with its map', async ({ phone }) => {
  await openHome(phone);
  await phone.see('Emergency SOS');
  await phone.see('mapbox');
});

test('an alert is felt in every state of the application, and answered', async ({ phone, backEnd }) => {
  await openHome(phone);
  await backEnd.send({ title: 'Flood', message: 'Go upstairs', options: answers });
  await phone.feel('Go upstairs');

  phone.leave();
  await backEnd.send({ title: 'Fire', message: 'Use the north stairs', options: answers });
  await phone.feel('Use the north stairs');
  await phone.tapNotice('Use the north stairs');
  await phone.press('btnReplyButton');
  await phone.press('I am safe');
  await phone.press('btnConfirm');
  await phone.see('REPLY SUBMITTED');

  phone.close();
  await backEnd.send({ title: 'Storm', message: 'Stay inside', options: answers });
  await phone.feel('Stay inside');
  phone.device.setNetwork(false);
  await phone.tapNotice('Stay inside');
  await phone.see('Stay inside');
  phone.device.setNetwork(true);
  await phone.press('btnAlertDetailBack');
  await phone.see('Emergency SOS');
});

test('a person checks in until a day', async ({ phone, backEnd }) => {
  await openHome(phone);
  // The first address is a second's work for the local service, and much more on a busy machine.
  await expect.poll(() => answered(backEnd, /reverse/), { timeout: 30_000 }).not.toEqual([]);
  await phone.press('CHECK IN');
  await phone.press('NEXT');
  await phone.press('conDatePicker');
  await phone.press('31');
  await phone.press('SELECT');
  await phone.press('btnConfirmCheckIn');
  await phone.press('btnOK');
  await phone.see('CHECK OUT');
});

test('an SOS is sent while the dialler is in front', async ({ phone, backEnd }) => {
  await openHome(phone);
  await phone.swipe('sosSwipeButton');
  await phone.press('EMERGENCY SERVICES');
  await phone.until('the dialler', () => phone.device.opened.at(-1));
  await expect.poll(() => answered(backEnd, /^\/api\/sos$/)).toHaveLength(1);
  expect(phone.device.state).toBe('background');
  phone.open();
  await phone.see('SOS Alert Sent');
});

test('an SOS is sent below the dialler by a phone that has just found its place', async ({
  phone,
  backEnd,
}) => {
  phone.device.position = undefined;
  await openHome(phone);
  phone.device.allowed.delete('locationAlways');
  await phone.swipe('sosSwipeButton');
  await phone.press('EMERGENCY SERVICES');
  phone.device.setPosition({ latitude: 51.5074, longitude: -0.1278 });
  await phone.until('the dialler', () => phone.device.opened.at(-1));
  await expect.poll(() => answered(backEnd, /^\/api\/sos$/)).toHaveLength(1);
  expect(phone.device.state).toBe('background');
});

test('an SOS that waits for a network arrives after the application was closed', async ({
  phone,
  backEnd,
}) => {
  await openHome(phone);
  phone.device.setNetwork(false);
  await phone.swipe('sosSwipeButton');
  await phone.press('SEND SOS ALERT ONLY');
  await phone.see('Not sent');
  const task = await phone.until('the wish for a network', () => [...phone.device.tasks].at(-1));
  phone.close();
  phone.device.setNetwork(true);
  phone.wake(task);
  await expect.poll(() => answered(backEnd, /^\/api\/sos$/)).toHaveLength(1);
});

test('a sender signs in on the page of their own company', async ({ phone, backEnd, context }) => {
  await signInAtCompany(context, backEnd);
  await start(phone);
  await phone.type('inpWorkspace', 'acme');
  await phone.press('NEXT');
  await phone.press('lnkUserName');
  const page = await phone.seePage();
  await page.getByRole('link', { name: 'Continue as Sam' }).click();
  await phone.see('imgBottomNavHome');
});

test('no page learns by itself where the person is', async ({ phone }) => {
  await start(phone);
  await phone.type('inpWorkspace', 'acme');
  await phone.press('NEXT');
  await phone.press('lnkUserName');
  const page = await phone.seePage();
  const answer = page.evaluate(
    () =>
      new Promise((resolve) =>
        navigator.geolocation.getCurrentPosition(
          ({ coords }) => resolve(coords.latitude),
          ({ code }) => resolve(code === GeolocationPositionError.PERMISSION_DENIED && 'refused'),
        ),
      ),
  );
  expect(await answer).toBe('refused');
});

test('after a flight an alert has the time of the place', async ({ phone, backEnd }) => {
  await openHome(phone);
  phone.leave();
  phone.device.zone = 'America/New_York';
  const now = new Date().toLocaleString('en-US', { timeZone: 'America/New_York', timeStyle: 'short' });
  await backEnd.send({ title: 'Flood', message: 'Go upstairs' });
  phone.open();
  await phone.see(`Today at ${now}`);
});

test('the service hears from a pocket where the timer of a sender is, again and again', async ({
  phone,
  backEnd,
}) => {
  await start(phone);
  await phone.type('inpWorkspace', 'acme');
  await phone.press('NEXT');
  await phone.press('lnkUserName');
  await signInOnPage(phone, 'sam');
  await phone.press('imgBottomNavHamburger');
  await phone.press('mnuRecipientSender');
  await phone.press('mnuSOSTimer');
  await phone.press('btnRecentTimer2');
  await phone.press('START TIMER');
  await phone.see('STOP TIMER');
  phone.leave();
  const reports = async () => (await backEnd.requests()).filter(({ method }) => method === 'PATCH');
  for (const count of [1, 2]) {
    await phone.ring('com.halvern.updateVizeZiduvLocationTask');
    await expect.poll(reports).toHaveLength(count);
  }
});
