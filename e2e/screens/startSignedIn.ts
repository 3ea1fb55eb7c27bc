import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import { ModuleKind, ScriptTarget, transpile } from 'typescript';

import type { sealSecret } from '../../app/platform/browser/secretBox';
import { createTestClient } from '../../services/testClient';
import { type BackEnd, byId } from '../fixtures';

const signedInRecipient = {
  IS_LOGGED_IN: 'true',
  LOGIN_TYPE: 'RECIPIENT',
  USER_TYPE: 'RECIPIENT',
  NOTIFICATION_ONBOARDING_DONE: 'true',
  LOCATION_ONBOARDING_DONE: 'true',
  notificationsAllowed: 'true',
};

/** Makes this a release with other features than usual. */
const setFeatures = (features: string[]): void => {
  window.phoneBuild = { deployment: { ...(window.phoneBuild?.deployment as object), features } };
};

/** An address of the phone's origin where the application doesn't run. */
const quietPage = '/control/locations';

declare global {
  interface Window {
    secretBox: { sealSecret: typeof sealSecret };
  }
}

const secretBox = transpile(readFileSync('app/platform/browser/secretBox.ts', 'utf8'), {
  module: ModuleKind.CommonJS,
  target: ScriptTarget.ES2022,
});

/** Fills the phone's secure storage on a quiet page, by the application's own code. */
const storeSecrets = async (phone: Page, secrets: Record<string, string>): Promise<void> => {
  await phone.addScriptTag({ content: `{ const exports = (window.secretBox = {}); ${secretBox} }` });
  await phone.evaluate(async (entries) => {
    for (const [key, value] of Object.entries(entries))
      if (value) localStorage.setItem(`secure:${key}`, await window.secretBox.sealSecret(key, value));
  }, secrets);
};

interface SignedIn {
  address?: string;
  consoleUser?: string;
  /** Of the console. */
  workspace?: string;
  /** More of what the phone's storage holds. */
  stored?: Record<string, string>;
  /** The features of this release, by the keys of their switches; the usual ones when absent. */
  features?: string[];
}

/**
 * Starts the application as a recipient has left it, without the way through the sign-in screens.
 * Ends when the start has loaded everything, so that a test's own requests are the next ones.
 * With a user name of the console the phone also holds the token that the community's alerts want.
 */
export const startSignedIn = async (
  phone: Page,
  { port }: BackEnd,
  { address = 'ann@acme.test', consoleUser = '', workspace = 'acme', stored = {}, features }: SignedIn = {},
): Promise<void> => {
  const client = createTestClient(port);
  const [account] = await client.signIn({ address, environment: stored.current_environment });
  if (!account) throw new Error(`Nobody signs in as ${address}`);
  const jwt = consoleUser && (await client.signInAtConsole(consoleUser, workspace));
  if (features) await phone.addInitScript(setFeatures, features);
  await phone.goto(quietPage);
  await storeSecrets(phone, { access_token: account.access_token, jwt });
  await phone.evaluate(
    (entries) => Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value)),
    { ...signedInRecipient, USER_DETAILS: JSON.stringify(account.profile), ...stored },
  );
  const atRest = phone.waitForEvent('console', (message) => message.text() === 'START-UP done');
  // Whoever has given up on the start doesn't wait for it.
  atRest.catch(() => undefined);
  await phone.goto('/');
  await byId(phone, 'imgBottomNavInbox').waitFor();
  await atRest;
};

/** The same for Sam, who sends alerts: the phone also holds his identity of the console. */
export const startAsSender = (
  phone: Page,
  backEnd: BackEnd,
  stored: SignedIn['stored'] = {},
): Promise<void> =>
  startSignedIn(phone, backEnd, {
    address: 'sam@acme.test',
    consoleUser: 'sam',
    stored: { LOGIN_TYPE: 'INITIATOR', ...stored },
  });
