import { writeFileSync } from 'node:fs';

import { type Browser, chromium, type Page } from '@playwright/test';
import sharp from 'sharp';

import { connect, grantLocation } from '../e2e/fixtures';
import { alertScreen } from '../e2e/screens/alert';
import { openSenderConsole } from '../e2e/screens/senderConsole';
import { signIn } from '../e2e/screens/signIn';
import { startServices } from '../services/startServices';
import { exportWeb } from './exportWeb';
import { findChromium } from './findChromium';

/**
 * Makes the picture of the README: an alert arrives on the phone, and the console shows its answers.
 * Run it with `npx tsx scripts/make-readme-picture.ts`.
 */
const target = 'docs/running.png';
const look = { deviceScaleFactor: 2, locale: 'en-US', timezoneId: 'Europe/London' };
const alert = {
  title: 'Gas leak in building B',
  message: 'Leave building B by the north stairs and go to gate 4. Don’t use the lifts.',
};

const openPhone = async (browser: Browser, port: number): Promise<Page> => {
  const baseURL = `http://halvern.phone.alerts.localhost:${port}`;
  const context = await browser.newContext({ ...look, baseURL, viewport: { width: 412, height: 892 } });
  await grantLocation(context);
  const phone = await context.newPage();
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  await phone.getByText('Recent Alerts').waitFor();
  return phone;
};

/** Lets maps and pictures come to rest. */
const take = async (page: Page): Promise<string> => {
  await page.waitForTimeout(2500);
  return `data:image/png;base64,${(await page.screenshot()).toString('base64')}`;
};

const showBoth = (phone: string, sender: string): string => `
  <body style="display: flex; align-items: center; gap: 26px; margin: 0; padding: 14px; background: #e8eaee">
    <img src="${phone}" height="486" style="border: 6px solid #202124; border-radius: 20px">
    <img src="${sender}" width="502">
  </body>`;

const main = async (): Promise<void> => {
  const { port, close } = await startServices({ port: 0 });
  await exportWeb();
  const args = ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath: findChromium(), args });
  const phone = await openPhone(browser, port);
  const desk = await browser.newContext({ ...look, viewport: { width: 1300, height: 1000 } });
  const sender = await openSenderConsole(desk, connect(port));
  await sender.send(alert);
  await phone.waitForFunction(() => window.phone.notifications.length > 0);
  // The simulated phone's own handle would look out below the message.
  await phone.addStyleTag({ content: '[data-testid="phoneTrayHandle"] { display: none }' });
  const home = await take(phone);

  await phone.evaluate(() => window.phone.tapNotification(0));
  await alertScreen(phone).pickReply(0);
  await alertScreen(phone).confirm.click();
  await sender.answerOf(alert.title, 'Ann Lee').getByText('I am safe').waitFor();
  const console = await take(sender.page);

  const both = await browser.newPage({ deviceScaleFactor: 2, viewport: { width: 791, height: 520 } });
  await both.setContent(showBoth(home, console));
  const picture = await both.screenshot();
  writeFileSync(target, await sharp(picture).png({ palette: true, quality: 90 }).toBuffer());
  await browser.close();
  await close();
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
