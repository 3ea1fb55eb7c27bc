import '../mockPhone';

import { authorizationManager } from '../../core/network/authorizationManager';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { startAuthBench } from '../startAuthBench';
import { checkPermissions } from './checkPermissions';

let bench: Awaited<ReturnType<typeof startAuthBench>>;

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  bench = await startAuthBench();
});
afterAll(() => bench.stop());
beforeEach(() => bench.restart());

const featuresOn = () =>
  Object.entries(currentStore.getState().permissionsReducer.featurePermissions)
    .filter(([, isOn]) => isOn)
    .map(([name]) => name)
    .sort();

it.each([
  [100, ['isEventFeedOn', 'isReportsOn', 'isSOSOn']],
  [50, ['isCheckinOn', 'isSOSOn', 'isSentrelOn']],
  [65536, ['isLocationReportingOn']],
  [0, []],
])('derives from the mask %d the features %s', async (features, names) => {
  await checkPermissions({ id: 'c-1', features });
  expect(featuresOn()).toEqual(names);
  const reports = String(names.includes('isLocationReportingOn'));
  expect(await keyValueStorage.get('FEATURE_LOCATION_REPORTING')).toBe(reports);
});

it.each([{ status: 500, body: { error: 'down' } }, { drop: true }])(
  'keeps the features of the stored profile when the service answers %j',
  async (reply) => {
    await authorizationManager.setToken('access_token', 'a1');
    await keyValueStorage.set('USER_DETAILS', JSON.stringify({ id: 'c-17', features: 32 }));
    await bench.reply({ method: 'GET', path: '/api/profile', ...reply });
    await checkPermissions();
    expect(featuresOn()).toEqual(['isSOSOn']);
  },
);
