import axios from 'axios';

import { startServices } from '../../services/startServices';
import { bearer, createTestClient } from '../../services/testClient';
import { ports } from '../core/ports';
import { buildSettings } from '../platform/buildSettings';
import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { joinFeatures } from './joinFeatures';

/** A phone that wakes the application for a task; no screen is ever drawn. */
const mockPhone = { wake: (_taskId: string) => Promise.resolve(), finished: [] as string[] };

jest.mock('../platform/backgroundTasks', () => ({
  backgroundTasks: {
    registerHeadless: (handler: typeof mockPhone.wake) => void (mockPhone.wake = handler),
    finish: (taskId: string) => mockPhone.finished.push(taskId),
    stop: () => Promise.resolve(),
  },
}));
jest.mock('../platform/pushMessaging', () => ({
  pushMessaging: { setBackgroundHandler: () => undefined },
}));
jest.mock('../platform/position', () => ({
  position: { currentInBackground: () => Promise.resolve({ latitude: 51.5, longitude: -0.25, accuracy: 8 }) },
}));
jest.mock('../platform/deviceSettings', () => ({ deviceSettings: {} }));
jest.mock('../platform/localNotifications', () => ({ localNotifications: {} }));
jest.mock('../platform/cookies', () => ({ cookies: {} }));
jest.mock('../platform/battery', () => ({ battery: { level: () => Promise.resolve(0.573) } }));
jest.mock('../platform/cryptography', () => jest.requireActual('../platform/cryptography.web'));

const task = 'com.halvern.updateVizeZiduvLocationTask';
const minute = 60_000;

let services: Awaited<ReturnType<typeof startServices>>;
let http: ReturnType<typeof createTestClient>['http'];

/** The answers of the service to a person who sets a timer and reports the location. */
const signIn = async () => {
  const client = createTestClient(services.port);
  ({ http } = client);
  const jwt = await client.signInAtConsole('sam', 'acme');
  const [account] = await client.signIn({ address: 'sam@acme.test' });
  const accessToken = account?.access_token ?? '';
  const risk = '/services/Prod/riskintelligence';
  const { data: person } = await http.get(`${risk}/beacon/3/authenticated`, bearer(jwt));
  const rivo = { headers: { Authorization: `RivoTok1 ${person.token}` } };
  const { data: registration } = await http.get(`${risk}/entities/v1/users/${person.id}/registrations`, rivo);
  // The clocks of the place where the timer was started: the phone may have travelled since.
  const timeZone = 'Pacific/Pago_Pago';
  const timer = await client.startTimer({ accessToken, identity: jwt, end: Date.now() + minute, timeZone });
  return { jwt, accessToken, timer, person, contentKey: registration.content_key };
};

beforeAll(async () => {
  services = await startServices({ port: 0 });
  axios.interceptors.request.use((request) => {
    request.url = request.url?.replace(String(buildSettings.origin), `http://127.0.0.1:${services.port}`);
    return request;
  });
});

it('does the work of a wake-up without a screen, and ends it when nobody answers, too', async () => {
  const { jwt, accessToken, timer, person, contentKey } = await signIn();
  const secrets = { jwt, access_token: accessToken, RIVO_TOKEN: person.token, RI_CONTENT_KEY: contentKey };
  for (const [key, value] of Object.entries(secrets)) await secureStorage.set(key, value);
  const stored = {
    RI_ID: person.id,
    FEATURE_LOCATION_REPORTING: 'true',
    USERS_WITH_LOCATION_REPORTING_ON: JSON.stringify([person.id]),
    GHOST_LOCATION: 'true',
    VIZE_ZIDUV_TIMER: JSON.stringify(timer),
  };
  for (const [key, value] of Object.entries(stored)) await keyValueStorage.set(key, value);
  joinFeatures();
  ports.initBackgroundHandler();

  await mockPhone.wake(task);
  expect(mockPhone.finished).toEqual([task]);
  const place = { latitude: 51.5, longitude: -0.25 };
  expect((await http.get('/control/locations')).data).toEqual({
    [person.id]: { ...place, ghosted: true, sentOn: expect.any(String) },
  });
  const { data: requests } = await http.get('/control/requests');
  expect(requests.filter(({ method }: { method: string }) => method === 'PATCH')).toEqual([
    expect.objectContaining({
      path: `/api/eventTimer/${timer.eventTimerId}`,
      status: 200,
      body: expect.objectContaining({ ...place, savedIncidentAlertId: timer.notificationUUID }),
    }),
  ]);

  await services.close();
  await mockPhone.wake(task);
  expect(mockPhone.finished).toEqual([task, task]);
});
