/*
 * Checks that a hurried second tap, landing on whatever the first one has opened, does no harm.
 * Each test brings the application to a control, lets `tapTwice` press the same point twice under
 * a halted clock, and then looks at the screen and at what was sent or recorded. The clock has to
 * be installed before the application starts, which is why it happens before each test.
 */
import type { Locator, Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { drawer } from './screens/drawer';
import { incidents } from './screens/incidents';
import { placeAtRest } from './screens/panel';
import { sosTimer } from './screens/safety';
import { startAsSender, startSignedIn } from './screens/startSignedIn';

// A small phone, and fingers: there the second tap meets most of what opens.
test.use({ viewport: { width: 360, height: 640 }, hasTouch: true });
test.beforeEach(async ({ context, phone }) => {
  await grantLocation(context);
  await phone.clock.install();
});

/** The second tap comes so long after the first has had its effect, by the phone's clock. */
const tapTwice = async (phone: Page, control: Locator, effect: Locator, pauseMs = 300): Promise<void> => {
  // Measured once, before the first tap: the second goes to the same point even if another control
  // lies there by then.
  const { x, y, width, height } = await placeAtRest(control);
  const tap = () => phone.touchscreen.tap(x + width / 2, y + height / 2);
  // The clock jumps to this moment and stops. It can't be set back, so the extra second covers the
  // time that passes between reading it and halting it.
  await phone.clock.pauseAt((await phone.evaluate(() => Date.now())) + 1000);
  await tap();
  // Being attached is enough, since with the clock halted the new element may still be on its way
  // into view.
  await expect(effect).toBeAttached();
  // Fires the timers due within the pause, so its length doesn't depend on the speed of the
  // machine.
  await phone.clock.runFor(pauseMs);
  await tap();
  // Without this the application's timers would stay halted for the checks that follow.
  await phone.clock.resume();
};

/**
 * Leaves out GET requests, so loading data doesn't count, and matches the path by any part of it.
 */
const sentTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((each) => each.method !== 'GET' && each.path.includes(path));

test('two taps on REPLY answer nothing', async ({ phone, backEnd }) => {
  const { replyButton, replyDialog, cancel } = alertScreen(phone);
  await startAsSender(phone, backEnd);
  const message = 'An explosion at the north gate. Keep away from the windows. '.repeat(9);
  await backEnd.send({ source: 'riskIntelligence', title: 'Explosion', message });
  // The notification has to have arrived before the one at index 0 can be tapped.
  await expect.poll(() => phone.evaluate(() => window.phone.notifications.length)).toBe(1);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await tapTwice(phone, replyButton, replyDialog);
  // Succeeds only if the dialog has outlived the second tap.
  await cancel.click({ timeout: 10_000 });
  expect(await sentTo(backEnd, '/users/_myself')).toEqual([]);
});

test('two taps on the last button of a report show it, and send nothing', async ({ phone, backEnd }) => {
  const report = incidents(phone);
  await startSignedIn(phone, backEnd);
  await report.open.click();
  await report.next.click();
  await report.name.fill('Smoke in the hall');
  await report.details.fill('Third floor');
  await report.next.scrollIntoViewIfNeeded();
  await tapTwice(phone, report.next, report.send);
  await expect(report.send).toBeEnabled();
  expect(await sentTo(backEnd, '/sentrels')).toEqual([]);
});

test('two taps on START TIMER leave it running', async ({ phone, backEnd }) => {
  const timer = sosTimer(phone);
  await startAsSender(phone, backEnd);
  await timer.open();
  await timer.wheel('Minutes').focus();
  await phone.keyboard.press('ArrowUp');
  // The same button starts and stops the timer, so a second tap that counted would end it; the
  // pause here is twice the usual 300 ms.
  await tapTwice(phone, timer.submit, timer.bar, 600);
  await expect(timer.submit).toBeEnabled();
  await expect(timer.submit).toHaveText('STOP TIMER');
  expect(await sentTo(backEnd, '/eventTimer/stop')).toEqual([]);
});

test('two taps change the side of the menu once', async ({ phone, backEnd }) => {
  await startAsSender(phone, backEnd);
  const { open, sides, entry } = drawer(phone);
  await open();
  // Matches the switch only while it is checked. The count of 0 shows that it starts unchecked, so
  // a match later comes from the taps, and a second change would remove it again.
  const isSender = sides.and(phone.locator('[aria-checked="true"]'));
  await expect(isSender).toHaveCount(0);
  await tapTwice(phone, sides, isSender);
  await expect(isSender).toBeVisible();
  await expect(entry('Alerts')).toBeVisible();
});

test.describe('a traveller', () => {
  test.use({ brand: 'farovia' });

  test('calls nobody with two taps on the menu', async ({ phone, backEnd }) => {
    const info = { division: '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1002' };
    const leo = { address: 'leo@farovia.test', consoleUser: 'leo', workspace: 'farovia' };
    await startSignedIn(phone, backEnd, { ...leo, stored: { INVITATION_CODE_INFO: JSON.stringify(info) } });
    await tapTwice(phone, byId(phone, 'imgBottomNavHamburger'), drawer(phone).heading);
    await expect(drawer(phone).heading).toBeInViewport();
    // Covers every recorded event, and a dialled number would be among them.
    expect(await phone.evaluate(() => window.phone.events)).toEqual([]);
  });
});
