import { mockIPhone as iPhone } from '../../../test/iPhone';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { setRIConfiguration } from '../../risk-intelligence/state/profileRIReducer';
import { SharedGroupService } from '../lifecycle/SharedGroupService';
import { fillPorts, ports } from '../ports';
import { devicePermissionManager } from './devicePermissionManager';
import { setupLocationTracking } from './setupLocationTracking';

const record = (key: string) => JSON.parse(iPhone.group[key]?.text ?? 'null') as Record<string, unknown>;

it('counts the location as allowed only while the phone finds it', async () => {
  const { getState } = await startApp();
  Object.assign(phone.permissions, { location: 'blocked', backgroundLocation: 'blocked' });
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(false);
  phone.permissions.location = phone.reply = 'coarse';
  phone.isLocationOn = false;
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(false);
  expect(getState().geoLocationReducer.locationPermission).toBe(false);
  Object.assign(phone, { isLocationOn: true, position: undefined, questions: [] });
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(true);
  expect(getState().geoLocationReducer.locationPermission).toBe('ALLOW');
  expect(devicePermissionManager.isLocationAlwaysAllowed).toBe(false);

  // The precise location is asked for once; the refusal is kept.
  await devicePermissionManager.checkLocationAllowed();
  expect(phone.questions).toEqual(['location']);
  expect(phone.storage.get('SAVED_ACCURACY_VALUE')).toBe('"reduced"');
  expect(getState().settingsReducer.isPreciseLocation).toBe(false);
});

it.each([
  ['none yet', null, 1],
  ['three days ahead', 3 * 24 * 60, 0],
  ['a minute ago', -1, 1],
])('reminds of the location sharing once a week: stamp %s', async (_case, minutes, shown) => {
  const reminders: boolean[] = [];
  fillPorts({ showLocationSharingDialog: (isVisible) => void reminders.push(isVisible) });
  const key = 'LOCATION_SHARING_ONE_WEEK_TIMESTAMP';
  phone.storage.set(key, minutes === null ? '' : new Date(Date.now() + minutes * 60_000).toISOString());
  await devicePermissionManager.checkLocationAlwaysAllowed();
  expect(reminders).toHaveLength(shown);
  const days = (Date.parse(phone.storage.get(key) ?? '') - Date.now()) / 86_400_000;
  expect(Math.round(days)).toBe(shown ? 7 : 3);
});

it('hands the native monitor its records, and takes the secrets back at a sign-out', async () => {
  const { dispatch } = await startApp();
  dispatch(setRIConfiguration({ reporting_rate: 600, sample_rate: 60 }));
  phone.secrets.set('RI_CONTENT_KEY', 'content');
  await SharedGroupService.synchronize('active');
  expect(Object.keys(iPhone.group)).toEqual(['halvernAppState']);
  await SharedGroupService.synchronize('background');
  const accessToken = phone.secrets.get('access_token');
  expect(record('halvernData')).toMatchObject({ isLoggedIn: true, accessToken });
  expect(iPhone.group.halvernData?.secret).toBe(true);
  await setupLocationTracking('true');
  expect(record('appRiConfigKey')).toMatchObject({ contentKey: 'content', reportingRate: 600 });

  await dispatch(ports.logout());
  expect(iPhone.monitor).toEqual(['start', 'stop']);
  expect(record('halvernData')).toMatchObject({ isLoggedIn: false, accessToken: null });
  expect(record('appRiConfigKey')).toMatchObject({ contentKey: null, token: null });
  expect(record('appVizeZiduvConfigKey')).toMatchObject({ isVizeZiduvRunning: false, jwtToken: null });
});
