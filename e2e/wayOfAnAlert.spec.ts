import { type BackEnd, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { openSenderConsole } from './screens/senderConsole';
import { signIn } from './screens/signIn';

const position = ['51.5074', '-0.1278'];
const typed = ['ann@acme.test', '123456'];

/** Everything secret that went over the wire. */
const secretsOf = async (backEnd: BackEnd): Promise<string[]> => {
  const requests = await backEnd.requests();
  const tokens = requests.flatMap(({ headers }) => headers.authorization?.split(' ')[1] ?? []);
  return [...new Set([...tokens, ...typed, ...position])];
};

test('an alert goes from the console to the phone, and the answer back', async ({
  phone,
  backEnd,
  logged,
  browser,
}) => {
  await grantLocation(phone.context());
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  await expect(phone.getByText('Recent Alerts')).toBeVisible();

  await phone.evaluate(() => window.phone.setAppState('background'));
  const sender = await openSenderConsole(await browser.newContext(), backEnd);
  // Who has signed in with a code doesn't get the question whether people are safe.
  const receivers = sender.page.getByText('Signed in on a phone: Ann Lee');
  await sender.page.getByLabel('Kind').selectOption('riskIntelligence');
  await expect(receivers).toBeHidden();
  await sender.page.getByLabel('Kind').selectOption('organisation');
  await expect(receivers).toBeVisible();
  await sender.send({ title: 'Gas leak', message: 'Leave the building by the north stairs.' });
  await expect
    .poll(() => phone.evaluate(() => window.phone.notifications[0]?.message))
    .toBe('Leave the building by the north stairs.');
  await expect(sender.answerOf('Gas leak', 'Ann Lee')).toContainText('Delivered');

  await phone.evaluate(() => window.phone.tapNotification(0));
  const alert = alertScreen(phone);
  await expect(alert.message).toHaveText('Leave the building by the north stairs.');
  await alert.pickReply(0);
  await expect(alert.confirmedReply).toHaveText('I am safe');
  await alert.confirm.click();
  await expect(alert.replySubmitted).toBeVisible();
  await expect(sender.answerOf('Gas leak', 'Ann Lee')).toContainText('I am safe');

  const log = logged.join('\n');
  expect(log).toContain('[AlertDetail];');
  for (const secret of await secretsOf(backEnd)) expect(log).not.toContain(secret);
});
