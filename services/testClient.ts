import { create } from 'axios';

import { startServices } from './startServices';

interface Account {
  access_token: string;
  profile: { id: string; firstName: string; organization: string };
}

interface Person {
  address: string;
  environment?: string;
  devicetoken?: string;
}

interface TimerStart {
  accessToken: string;
  identity: string;
  end: number;
  timeZone?: string;
}

export const bearer = (token: string | undefined) => ({ headers: { Authorization: `Bearer ${token}` } });

/** Talks to running services as phones and pages do. Every status is an answer. */
export const createTestClient = (port: number) => {
  const http = create({
    baseURL: `http://127.0.0.1:${port}`,
    validateStatus: () => true,
    maxRedirects: 0,
  });
  /** The accounts of somebody who signs in by a code. */
  const signIn = async ({ address, environment = 'Prod', devicetoken }: Person): Promise<Account[]> => {
    const qarn = `/services/${environment}/qarn`;
    await http.get(`${qarn}/api/verificationcode/request/${encodeURIComponent(address)}`);
    const reply = await http.post(`${qarn}/auth/token`, { username: '123456', devicetoken });
    return reply.data.result;
  };
  /** The cookie by which all portals know somebody. */
  const openPortals = async (username: string, workspace: string): Promise<string> => {
    const ReturnUrl = `/connect/authorize/callback?client_id=account-portal&namespace=${workspace}`;
    const credentials = { Username: username, Password: 'Password1!', ReturnUrl };
    const { headers } = await http.post('/services/Prod/identity/api/v1/Authenticate', credentials);
    return headers['set-cookie']?.[0]?.split(';')[0] ?? '';
  };
  /** The identity token of somebody who signs in on the console page of a workspace. */
  const signInAtConsole = async (username: string, workspace: string): Promise<string> => {
    const Cookie = await openPortals(username, workspace);
    const page = await http.get('/', { headers: { Host: `${workspace}.console.alerts.localhost`, Cookie } });
    return JSON.parse(/id="facts">(.*?)<\/script>/s.exec(page.data)?.[1] ?? '').user.access_token;
  };
  /** An SOS timer that runs until `end`, as the phone keeps it. */
  const startTimer = async ({ accessToken, identity, end, timeZone = 'Europe/London' }: TimerStart) => {
    const phone = { headers: { ...bearer(accessToken).headers, 'Identity-Token': identity } };
    const { notificationUUID } = (await http.get('/services/Prod/qarn/api/profile/sosOption', phone)).data;
    const clocks = (time: number) => new Date(time).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T');
    const body = {
      SavedIncidentAlertId: notificationUUID,
      TimeStampStart: clocks(Date.now()),
      TimeStampEnd: clocks(end),
      Latitude: 42.3,
      Longitude: -71,
      TimeZone: timeZone,
      EventTimerType: 1,
    };
    const { data } = await http.post('/services/Prod/incident/api/eventTimer/start', body, phone);
    return { ...data.result.eventTimer, notificationUUID } as {
      eventTimerId: string;
      notificationUUID: string;
    };
  };
  return { http, signIn, openPortals, signInAtConsole, startTimer };
};

type TestClient = ReturnType<typeof createTestClient> & { port: number };

/** Starts services for the tests of a file. What it returns is ready when the first of them begins. */
export const serveTests = (): TestClient => {
  const client = {} as TestClient;
  let close: () => Promise<void>;
  beforeAll(async () => {
    const services = await startServices({ port: 0 });
    ({ close } = services);
    Object.assign(client, createTestClient(services.port), { port: services.port });
  });
  afterAll(() => close());
  return client;
};
