import { readFileSync } from 'node:fs';

import type { BrowserContext } from '@playwright/test';

import { createTestClient } from '../../services/testClient';
import type { BackEnd } from '../fixtures';

const company = 'http://login.acme.test/';

/** The web view of a phone has its bridge in every page, whosever it is. */
const bridge = readFileSync('app/platform/browser/pageBridge.js', 'utf8');
const page = (body: string) => ({ contentType: 'text/html', body: `<script>${bridge}</script>${body}` });

/**
 * A company whose people sign in on a page of its own: the console has none, and leads there at once. On that page one
 * link signs Sam in and leads back.
 */
export const signInAtCompany = async (web: BrowserContext, { port }: BackEnd): Promise<void> => {
  const console = `http://acme.console.alerts.localhost:${port}/`;
  await web.route(new RegExp(`^${console}(index)?$`), async (route) => {
    const cookies = await web.cookies(console);
    if (cookies.some(({ name }) => name === 'qarn-session')) return route.continue();
    return route.fulfill(page(`<script>location.replace('${company}')</script>`));
  });
  await web.route(company, (route) =>
    route.fulfill(page(`<h1>Acme staff</h1><a href="${company}in">Continue as Sam</a>`)),
  );
  await web.route(`${company}in`, async (route) => {
    const [name = '', value = ''] = (await createTestClient(port).openPortals('sam', 'acme')).split('=');
    await web.addCookies([{ name, value, domain: '.alerts.localhost', path: '/' }]);
    await route.fulfill({ status: 302, headers: { location: console } });
  });
};
