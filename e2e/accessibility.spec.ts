import type { Page } from '@playwright/test';

import { byId, expect, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { drawer } from './screens/drawer';
import { inbox } from './screens/inbox';
import { signIn } from './screens/signIn';

interface Violation {
  id: string;
  impact?: string | null;
  help: string;
  nodes: { html: string; failureSummary?: string }[];
}

interface Axe {
  run(options: object): Promise<{ violations: Violation[] }>;
}

/** What keeps people out who use a screen reader or a keyboard, or who see little. */
const findSerious = async (phone: Page): Promise<string[]> => {
  await phone.addScriptTag({ path: 'node_modules/axe-core/axe.min.js' });
  const { violations } = await phone.evaluate(() =>
    (window as unknown as { axe: Axe }).axe.run({ resultTypes: ['violations'] }),
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => `${id}: ${failureSummary} in ${html}`),
    );
};

test('every screen on the way of an alert can be used by people who do not see it', async ({ phone }) => {
  const found: Record<string, string[]> = {};
  const look = async (name: string) => {
    // A dialog that fades in has its contrast when it has come to rest.
    await phone.waitForTimeout(600);
    found[name] = await findSerious(phone);
  };
  const screen = signIn(phone);
  await screen.open();
  await look('workspace');
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await look('address');
  await screen.sendCode();
  await look('code');
  await screen.enterCode();
  await expect(dashboard(phone).newAlert).toBeVisible();
  await look('home');
  await drawer(phone).open();
  await look('menu');
  await drawer(phone).closeButton.click();
  await inbox(phone).open();
  await look('inbox');
  await inbox(phone).row('Call').click();
  const alert = alertScreen(phone);
  await expect(alert.message).toBeVisible();
  await look('alert');
  await alert.replyButton.click();
  await look('answers');
  await byId(phone, 'grpAlertResponse0').click();
  await expect(alert.confirm).toBeVisible();
  await look('confirmation');
  expect(found).toEqual(Object.fromEntries(Object.keys(found).map((name) => [name, []])));
});
