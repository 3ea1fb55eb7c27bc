import type { BrowserContext } from '@playwright/test';

import type { BackEnd } from '../../services/connect';

const sam = {
  Username: 'sam',
  Password: 'Password1!',
  ReturnUrl: '/connect/authorize/callback?client_id=account-portal&namespace=acme',
};

/**
 * A company whose people sign in on a page of its own: the console has none, and leads there at once. One button of that page
 * signs Sam in and leads back.
 */
export const leadToCompany = async (web: BrowserContext, { port, reply }: BackEnd): Promise<void> => {
  const home = `http://acme.console.alerts.localhost:${port}/`;
  const company = `http://company.alerts.localhost:${port}/services/Prod/company`;
  await web.route(home, async (route) => {
    const isSignedIn = (await web.cookies(home)).some(({ name }) => name === 'qarn-session');
    if (isSignedIn) await route.continue();
    else await route.fulfill({ status: 302, headers: { location: company } });
  });
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(sam),
  };
  const signIn = `fetch('/services/Prod/identity/api/v1/Authenticate', ${JSON.stringify(request)})`;
  const body = `<button>Continue as Sam</button><script>
    document.querySelector('button').onclick = () => ${signIn}.then(() => (location.href = '${home}'));
  </script>`;
  await reply({ method: 'GET', path: '/company', body, times: 9 });
};
