import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { fillPorts } from '../ports';
import { fillTestStore } from '../store/fillTestStore';
import { getLocationTrackingForUser, syncUserIdsForLocationTracking } from './getLocationTrackingForUser';
import { runBackgroundEvent, startMonitoringAndroid } from './LocationTrackingService';

const locationTask = 'com.halvern.locationTrackingTask';
const timerTask = 'com.halvern.updateVizeZiduvLocationTask';

/** The phone's background service: what is scheduled, and which runs were reported as finished. */
const mockService = { minutes: 0, tasks: {} as Record<string, number>, finished: [] as string[] };

jest.mock('../../platform/backgroundTasks', () => ({
  backgroundTasks: {
    configure: (options: { minimumFetchIntervalMinutes: number }) =>
      Promise.resolve(void (mockService.minutes = options.minimumFetchIntervalMinutes)),
    schedule: (task: { taskId: string; delayMs: number }) =>
      Promise.resolve(void (mockService.tasks[task.taskId] = task.delayMs)),
    stop: (taskId: string) => Promise.resolve(void delete mockService.tasks[taskId]),
    finish: (taskId: string) => mockService.finished.push(taskId),
  },
}));
jest.mock('../../platform/position', () => ({
  position: { currentInBackground: () => Promise.resolve({ latitude: 10, longitude: 20 }) },
}));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));

const sent: unknown[] = [];
const keep = (...values: unknown[]) => Promise.resolve(void sent.push(values));

beforeEach(() => {
  Object.assign(mockService, { minutes: 0, tasks: {}, finished: [] });
  sent.length = 0;
  fillPorts({
    sendLocation: keep,
    updateVizeZiduvTimer: keep,
    checkGeofencesInBackground: () => Promise.reject(new Error('no position')),
  });
});

it.each([
  ['30 minutes', 1800, undefined, 30, { [locationTask]: 1_800_000 }],
  ['10 minutes', '600', undefined, 15, { [locationTask]: 600_000 }],
  ['no rate', '', undefined, 15, { [locationTask]: 900_000 }],
  ['a timer', '', timerTask, 15, { [timerTask]: 300_000 }],
])('repeats the reports for %s', async (_case, reportingRate, taskId, minutes, tasks) => {
  fillTestStore({ profileRIReducer: { configuration: { reportingRate } } });
  await startMonitoringAndroid(taskId);
  expect(mockService).toMatchObject({ minutes, tasks });
});

it('reports the location of a person who allows it', async () => {
  await keyValueStorage.set('RI_ID', 'ri-7');
  await keyValueStorage.set('FEATURE_LOCATION_REPORTING', 'true');
  await keyValueStorage.set('GHOST_LOCATION', 'true');
  await secureStorage.set('RI_CONTENT_KEY', 'content');
  await runBackgroundEvent(locationTask);
  expect(sent).toEqual([]);
  await syncUserIdsForLocationTracking(true);
  await syncUserIdsForLocationTracking('true');
  await runBackgroundEvent(locationTask);
  expect(sent).toEqual([['ri-7', 'content', { ghosted: true }]]);
  await syncUserIdsForLocationTracking(false);
  expect(await getLocationTrackingForUser()).toBe(false);
  expect(await keyValueStorage.get('USERS_WITH_LOCATION_REPORTING_ON')).toBeNull();
});

it('follows a timer to its end, then forgets it, then stops', async () => {
  const timer = {
    eventTimerId: 'timer-1',
    notificationUUID: 'alert-1',
    timeStampStart: '2026-01-01T10:00:00Z',
    timeStampEnd: new Date(Date.now() + 60_000).toISOString(),
    timeZoneStr: 'Europe/Paris',
    eventTimerType: 1,
  };
  mockService.tasks = { [timerTask]: 300_000 };
  await keyValueStorage.set('VIZE_ZIDUV_TIMER', JSON.stringify(timer));
  await runBackgroundEvent(timerTask);
  const { eventTimerId, notificationUUID, timeZoneStr, ...times } = timer;
  const place = { latitude: 10, longitude: 20 };
  expect(sent).toEqual([
    [eventTimerId, { ...times, timeZone: timeZoneStr, savedIncidentAlertId: notificationUUID, ...place }],
  ]);

  const ended = { ...timer, timeStampEnd: '2026-01-01T10:10:00Z' };
  await keyValueStorage.set('VIZE_ZIDUV_TIMER', JSON.stringify(ended));
  await runBackgroundEvent(timerTask);
  expect(await keyValueStorage.get('VIZE_ZIDUV_TIMER')).toBeNull();
  expect(mockService.tasks).toHaveProperty([timerTask]);
  await runBackgroundEvent(timerTask);
  expect(mockService.tasks).toEqual({});
  expect(sent).toHaveLength(1);
});

it('finishes an event whose work fails', async () => {
  await runBackgroundEvent('react-native-background-fetch');
  expect(mockService.finished).toEqual(['react-native-background-fetch']);
});
