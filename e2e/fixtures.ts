import { type BrowserContext, expect, type Locator, type Page, test as base } from '@playwright/test';

import { type BackEnd, connect, type ServiceRequest } from '../services/connect';
import { startServices } from '../services/startServices';

export { type BackEnd, connect, type ServiceRequest };

type Brand = 'halvern' | 'ardenix' | 'farovia';

interface SharedFixtures {
  brand: Brand;
  backEnd: BackEnd;
}

interface TestFixtures {
  /** Whether maps show the world below what the application draws on them. Only people who watch the test need it. */
  hasWorld: boolean;
  /** What the application wrote to its log. */
  logged: string[];
  /** The simulated phone, not started yet: `phone.goto('/')` starts the application. */
  phone: Page;
}

const addressOf = (brand: Brand, port: number) => `http://${brand}.phone.alerts.localhost:${port}`;

/** Granted for the application's own address, as on a phone where the person has said yes. */
export const grantLocation = (context: BrowserContext): Promise<void> =>
  context
    .grantPermissions(['geolocation'])
    .then(() => context.setGeolocation({ latitude: 51.5074, longitude: -0.1278 }));

/** Maps of this release have the style of its deployment: an empty one, which asks for no tiles. */
const leaveOutWorld = (): void => {
  const mapStyle = 'data:application/json,{"version":8,"sources":{},"layers":[]}';
  window.phoneBuild = { deployment: { mapStyle } };
};

/** Keeps requests to an address waiting, until the returned function is called. */
export const holdBack = async (phone: Page, address: string): Promise<() => void> => {
  let letGo = (): void => undefined;
  const isFree = new Promise<void>((resolve) => (letGo = resolve));
  await phone.route(address, (route) => isFree.then(() => route.continue()));
  return letGo;
};

/** Every worker has services of its own, and every test finds their data as at the start. */
export const testWithBackEnd = base.extend<SharedFixtures, { services: BackEnd }>({
  brand: ['halvern', { option: true }],
  services: [
    async ({}, use) => {
      const { port, close } = await startServices({ port: 0 });
      await use(connect(port));
      await close();
    },
    { scope: 'worker' },
  ],
  backEnd: async ({ services }, use) => {
    await services.reset();
    await use(services);
  },
});

export const test = testWithBackEnd.extend<TestFixtures>({
  hasWorld: [false, { option: true }],
  baseURL: async ({ brand, services }, use) => use(addressOf(brand, services.port)),
  logged: async ({}, use) => use([]),
  phone: async ({ backEnd, page, logged, hasWorld }, use) => {
    if (!backEnd.port) throw new Error('The services are not there');
    if (!hasWorld) await page.addInitScript(leaveOutWorld);
    page.on('console', (message) => logged.push(message.text()));
    await use(page);
    // It draws a part that has failed anew, and a journey would go on as if nothing had been.
    expect(logged.filter((line) => line.startsWith('ErrorBoundary:'))).toEqual([]);
  },
});

/** A control of the application by its automation id. */
export const byId = (page: Page | Locator, id: string): Locator => page.locator(`[data-testid$=":id/${id}"]`);

export { expect };
