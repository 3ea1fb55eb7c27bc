import { type BrowserContext, type Locator, type Page, test as base } from '@playwright/test';

import { startServices } from '../services/startServices';

export interface ServiceRequest {
  method: string;
  group: string;
  environment: string;
  path: string;
  query: Record<string, unknown>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

interface Reply {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  drop?: boolean;
  times?: number;
}

/** The control door of the local back end. */
export interface BackEnd {
  port: number;
  reset(): Promise<void>;
  /** Every request so far, oldest first. */
  requests(): Promise<ServiceRequest[]>;
  /** Where the risk-intelligence service believes people to be, by its own names of them. */
  locations(): Promise<Record<string, { latitude: number; longitude: number; ghosted: boolean }>>;
  /** How the next requests whose path ends like this are answered. */
  reply(reply: Reply): Promise<void>;
  /** Ends every session. The phones learn of it with their next request. */
  expire(): Promise<void>;
  push(data: Record<string, unknown>): Promise<void>;
  data(collection: string, value: unknown): Promise<void>;
}

export const connect = (port: number): BackEnd => {
  const call = async (path: string, body?: unknown): Promise<unknown> => {
    const response = await fetch(`http://127.0.0.1:${port}/control/${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`/control/${path} answered ${response.status}`);
    const text = await response.text();
    return text ? JSON.parse(text) : undefined;
  };
  return {
    port,
    reset: async () => void (await call('reset', {})),
    requests: async () => (await call('requests')) as ServiceRequest[],
    locations: async () => (await call('locations')) as Awaited<ReturnType<BackEnd['locations']>>,
    reply: async (reply) => void (await call('reply', reply)),
    expire: async () => void (await call('expire', {})),
    push: async (data) => void (await call('push', { data })),
    data: async (collection, value) => void (await call('data', { collection, value })),
  };
};

type Brand = 'halvern' | 'ardenix' | 'farovia';

interface TestFixtures {
  brand: Brand;
  backEnd: BackEnd;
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

/** Every worker has services of its own, and every test finds their data as at the start. */
export const test = base.extend<TestFixtures, { services: BackEnd }>({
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
  baseURL: async ({ brand, services }, use) => use(addressOf(brand, services.port)),
  logged: async ({}, use) => use([]),
  phone: async ({ backEnd, page, logged }, use) => {
    if (!backEnd.port) throw new Error('The services are not there');
    page.on('console', (message) => logged.push(message.text()));
    await use(page);
  },
});

/** A control of the application by its automation id. */
export const byId = (page: Page | Locator, id: string): Locator => page.locator(`[data-testid$=":id/${id}"]`);

export { expect } from '@playwright/test';
