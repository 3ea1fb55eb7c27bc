import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { fillTestStore } from '../../core/store/fillTestStore';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { changeGhostingLocation } from './changeGhostingLocation';
import { buildLocationReport, EncryptionRI, sendLocation } from './sendLocation';

const mockPhone = { battery: 1, hasPosition: true };

jest.mock('../../platform/battery', () => ({ battery: { level: () => Promise.resolve(mockPhone.battery) } }));
jest.mock('../../platform/cryptography', () => jest.requireActual('../../platform/cryptography.web'));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));
jest.mock('../../platform/position', () => ({
  position: {
    currentInBackground: () =>
      mockPhone.hasPosition
        ? Promise.resolve({ latitude: 51.5, longitude: -0.25 })
        : Promise.reject({ code: 3 }),
  },
}));

let answers: Answers = {};
let server: Awaited<ReturnType<typeof answerRequests>>;

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentRiskIntelligenceApiEnvironment = server.base;
  await authorizationManager.setToken('jwt', 'signed-in');
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
});
afterAll(() => server.close());
beforeEach(() => {
  server.requests.length = 0;
  Object.assign(mockPhone, { battery: 1, hasPosition: true });
});

it.each([
  [0.573, 57.3],
  [-1, '100.0'],
])('a battery of %s is reported as %s, the place as a text for the key alone', async (level, expected) => {
  mockPhone.battery = level;
  const place = { latitude: 51.5, longitude: -0.25 };
  const report = await buildLocationReport(place, 'key', { ghosted: false });
  expect(report).toMatchObject({ battery_level: expected, ghosted: -1, emergency: 0, stale_on: 0 });
  expect(await EncryptionRI.decryptRIData('key', report.location_enc)).toBe('{"t":51.5,"n":-0.25}');
  await expect(EncryptionRI.decryptRIData('another', report.location_enc)).rejects.toThrow();
  // The same place twice doesn't show as such.
  expect((await buildLocationReport(place, 'key', { ghosted: false })).location_enc).not.toBe(
    report.location_enc,
  );
});

it.each([
  ['a position', 'p/1', 'key', true, ['/beacon/1/locations/p%2F1']],
  ['no position', 'p/1', 'key', false, []],
  ['no key', 'p/1', '', true, []],
  ['no user', '', 'key', true, []],
])(
  'with %s, for user "%s" and key "%s", a report goes out or not',
  async (_case, userId, key, hasPosition, sent) => {
    mockPhone.hasPosition = hasPosition;
    await sendLocation(userId, key, { ghosted: true });
    expect(server.requests.map(({ path }) => path)).toEqual(sent);
  },
);

it.each([
  [true, 200, true],
  [true, 500, false],
  [false, 200, false],
  [false, 404, true],
])('ghosting switched to %s and answered with %s is %s', async (wanted, status, isOn) => {
  answers = { '/beacon/1/users/_myself': [status] };
  const { dispatch, getState } = fillTestStore();
  const changing = dispatch(changeGhostingLocation(wanted));
  expect(getState().settingsReducer.allowGhosting).toBe(wanted);
  await changing;
  expect(getState().settingsReducer.allowGhosting).toBe(isOn);
  expect(await keyValueStorage.get('GHOST_LOCATION')).toBe(String(isOn));
});
