import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { session } from '../../core/session/session';
import { currentStore } from '../../core/store/currentStore';
import { checkPermissions } from './checkPermissions';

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
  await startApp({ person: null });
  await checkPermissions({ id: 'c-1', features });
  expect(featuresOn()).toEqual(names);
  const reports = String(names.includes('isLocationReportingOn'));
  expect(phone.storage.get('FEATURE_LOCATION_REPORTING')).toBe(reports);
});

it.each([{ status: 500, body: { error: 'down' } }, { drop: true }, { without: 'features' }])(
  'keeps the features of the stored profile when the service answers %j',
  async (reply) => {
    const app = await startApp();
    await session.change((now) => ({ ...now, account: { id: 'c-17', features: 32 } }));
    await app.reply({ method: 'GET', path: '/api/profile', ...reply });
    await checkPermissions();
    expect(featuresOn()).toEqual(['isSOSOn']);
  },
);
