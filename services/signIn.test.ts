import axios, { type AxiosInstance } from 'axios';

import { type RunningServices, startServices } from './startServices';

let services: RunningServices;
let http: AxiosInstance;

beforeAll(async () => {
  services = await startServices({ port: 0 });
  http = axios.create({ baseURL: `http://127.0.0.1:${services.port}`, validateStatus: () => true });
});
afterAll(() => services.close());
beforeEach(() => http.post('/control/reset'));

const askForCode = (address: string, environment = 'Prod') =>
  http.get(`/services/${environment}/qarn/api/verificationcode/request/${encodeURIComponent(address)}`);
const enterCode = (username: string, environment = 'Prod') =>
  http.post(`/services/${environment}/qarn/auth/token`, { grant_type: 'verification_code', username });

it.each(['ann@acme.test', '+15550100101'])('signs Ann in by a code sent to %s, once', async (address) => {
  expect((await enterCode('123456')).status).toBe(400);
  expect((await askForCode(address)).data).toEqual({ success: true });
  expect((await enterCode('654321')).status).toBe(400);
  const { data } = await enterCode('123456');
  expect(data.result).toHaveLength(1);
  expect(data.result[0].profile).toMatchObject({ id: 'c-17', firstName: 'Ann', features: 131071 });
  expect((await enterCode('123456')).status).toBe(400);

  const headers = { Authorization: `Bearer ${data.result[0].access_token}` };
  expect((await http.get('/services/Prod/qarn/api/profile', { headers })).data.firstName).toBe('Ann');
  await http.get('/services/Prod/qarn/api/logout/phone/c-17', { headers });
  expect((await http.get('/services/Prod/qarn/api/profile', { headers })).status).toBe(401);
});
