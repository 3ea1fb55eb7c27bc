import { readFileSync } from 'node:fs';

import type { BrowserContext, Route } from '@playwright/test';

import { createTestClient } from '../../services/testClient';
import type { BackEnd } from '../fixtures';

const company = 'http://login.acme.test/';

/** The web view of a phone has its bridge in every page, whosever it is. */
const bridge = readFileSync('app/platform/browser/pageBridge.js', 'utf8');
const page = (body: string) => ({ contentType: 'text/html', body: `<script>${bridge}</script>${body}` });
/** By a script, when it has loaded. */
const leadTo = (address: string) =>
  page(`<script>setTimeout(() => location.replace('${address}'), 200)</script>`);

/**
 * A company whose people sign in on a page of its own: the console has none, and leads there. On that page one
 * link signs Sam in and leads back. From then on it knows him, and sends him back at once.
 */
export const signInAtCompany = async (web: BrowserContext, { port }: BackEnd): Promise<void> => {
  const console = `http://acme.console.alerts.localhost:${port}/`;
  let isKnown = false;
  const enter = async (route: Route): Promise<void> => {
    isKnown = true;
    const [name = '', value = ''] = (await createTestClient(port).openPortals('sam', 'acme')).split('=');
    const scope = { domain: '.alerts.localhost', path: '/', sameSite: 'None', secure: true } as const;
    await web.addCookies([{ name, value, ...scope }]);
    await route.fulfill({ status: 302, headers: { location: console } });
  };
  await web.route(new RegExp(`^${console}(index)?$`), async (route) => {
    const cookies = await web.cookies(console);
    if (cookies.some(({ name }) => name === 'qarn-session')) return route.continue();
    return route.fulfill(leadTo(company));
  });
  await web.route(company, (route) =>
    isKnown
      ? enter(route)
      : route.fulfill(page(`<h1>Acme staff</h1><a href="${company}in">Continue as Sam</a>`)),
  );
  await web.route(`${company}in`, enter);
  // The test runner doesn't see where a redirect leads: this one is a page.
  await web.route(/connect\/endsession/, async (route) => {
    await web.clearCookies({ name: 'qarn-session' });
    await route.fulfill(leadTo(`${console}index`));
  });
};
