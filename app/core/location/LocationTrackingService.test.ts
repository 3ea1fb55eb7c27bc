import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { setRIConfiguration } from '../../risk-intelligence/state/profileRIReducer';
import { fillPorts } from '../ports';
import { changeSetting_LocationReporting, changeSetting_PreciseLocation } from '../settings/settingsService';
import { getLocationTrackingForUser, syncUserIdsForLocationTracking } from './getLocationTrackingForUser';
import { configureBackgroundFetch, startMonitoringAndroid, trackLocation } from './LocationTrackingService';

const locationTask = 'com.halvern.locationTrackingTask';
const timerTask = 'com.halvern.updateVizeZiduvLocationTask';

it.each([
  ['30 minutes', 1800, undefined, 30, { [locationTask]: 1_800_000 }],
  ['10 minutes', 600, undefined, 15, { [locationTask]: 600_000 }],
  ['no rate', undefined, undefined, 15, { [locationTask]: 900_000 }],
  ['a timer', undefined, timerTask, 15, { [timerTask]: 300_000 }],
])('repeats the reports for %s', async (_case, reporting_rate, taskId, fetchMinutes, backgroundTasks) => {
  const { dispatch } = await startApp();
  dispatch(setRIConfiguration({ reporting_rate }));
  await startMonitoringAndroid(taskId);
  expect(phone).toMatchObject({ fetchMinutes, backgroundTasks });
});

it('reports the location of a person who allows it', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  await configureBackgroundFetch();
  phone.storage.set('GHOST_LOCATION', 'true');
  await phone.runBackgroundTask(locationTask);
  expect(await app.locations()).toEqual({});

  phone.position = { latitude: 10, longitude: 20 };
  await syncUserIdsForLocationTracking(true);
  await syncUserIdsForLocationTracking('true');
  await phone.runBackgroundTask(locationTask);
  expect(Object.values(await app.locations())).toMatchObject([{ ...phone.position, ghosted: true }]);
  await syncUserIdsForLocationTracking(false);
  expect(await getLocationTrackingForUser()).toBe(false);
  expect(phone.storage.has('USERS_WITH_LOCATION_REPORTING_ON')).toBe(false);
});

it('reports the precise position to whom the person allows it', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  [phone.position, phone.positionByMasts] = [
    { latitude: 10, longitude: 20 },
    { latitude: 11, longitude: 21 },
  ];
  const reported = async () => Object.values(await app.locations()).map((place) => Object(place).latitude);
  await app.dispatch(changeSetting_LocationReporting(true));
  expect(await reported()).toEqual([11]);
  await app.dispatch(changeSetting_PreciseLocation(true));
  await trackLocation();
  expect(await reported()).toEqual([10]);
});

it('stays off for somebody whose position nobody takes', async () => {
  const app = await startApp();
  await app.dispatch(changeSetting_LocationReporting(true));
  expect([app.getState().settingsReducer.isLocationReporting, phone.backgroundTasks]).toEqual([false, {}]);
});

it('finishes an event whose work fails', async () => {
  fillPorts({ runBackgroundWork: () => Promise.reject(new Error('no position')) });
  await configureBackgroundFetch();
  await phone.runBackgroundTask();
});
