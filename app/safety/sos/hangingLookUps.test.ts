import { Agent } from 'node:http';

import { waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { type App, startApp } from '../../../test/startApp';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { askStatus } from '../panic/askStatus';
import { getContacts } from '../panic/getContacts';
import { needsHelp, senRIResponse } from '../panic/senRIResponse';
import { doSendSOSNotification } from './sendSOS';
import { loadSOS } from './sosService';

/** As many ways to a service as Android has. */
let httpAgent: Agent;
beforeAll(() => void axios.interceptors.request.use((request) => ({ ...request, httpAgent })));
beforeEach(() => void (httpAgent = new Agent({ maxSockets: 5 })));

it.each([
  {
    call: 'SOS',
    request: 'POST /api/sos',
    send: ({ dispatch }: App) => dispatch(doSendSOSNotification()),
    lookUp: ({ dispatch }: App) => [dispatch(loadSOS())],
    hanging: ['/sos/emergencyNumber', '/emergencyNumbers/version', '/place/reverse/*'],
  },
  {
    call: 'panic',
    request: 'PUT /beacon/1/users/_myself',
    send: ({ dispatch }: App) => dispatch(senRIResponse(needsHelp)),
    lookUp: ({ dispatch }: App) => [dispatch(getProfileRI()), dispatch(getContacts()), dispatch(askStatus())],
    hanging: ['/authenticated', '/contacts', '/users/_myself'],
  },
])('the $call arrives while all that is looked up for it hangs', async (given) => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const hang = (times: number) =>
    Promise.all(
      given.hanging.map((path) => app.reply({ method: 'GET', path, status: 500, delayMs: 60_000, times })),
    );
  await hang(99);
  const before = (await app.requests()).length;
  for (let round = 0; round < 4; round += 1) void given.lookUp(app);
  await waitFor(async () => expect((await app.requests()).length).toBeGreaterThan(before + 1));
  void given.send(app);
  const arrived = async () => (await app.requests(given.request)).filter(({ status }) => status);
  await waitFor(async () => expect(await arrived()).toHaveLength(1));
  const open = (await app.requests()).filter(({ status }) => !status).map(({ path }) => path);
  expect(open).toEqual([...new Set(open)]);
  await hang(0);
});
