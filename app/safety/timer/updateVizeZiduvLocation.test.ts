import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { startMonitoringAndroid } from '../../core/location/LocationTrackingService';

const timerTask = 'com.halvern.updateVizeZiduvLocationTask';

it('follows a timer to its end, then forgets it, then stops', async () => {
  const app = await startApp({ person: 'sam' });
  phone.position = { latitude: 10, longitude: 20 };
  const times = {
    timeStampStart: '2026-01-01T10:00:00Z',
    timeStampEnd: new Date(Date.now() + 60_000).toJSON(),
  };
  const timer = {
    ...times,
    eventTimerId: 'timer-1',
    notificationUUID: 'alert-1',
    timeZoneStr: 'Europe/Paris',
    eventTimerType: 1,
  };
  await startMonitoringAndroid(timerTask);
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify(timer));
  await phone.runBackgroundTask(timerTask);
  const body = {
    ...times,
    ...phone.position,
    timeZone: 'Europe/Paris',
    eventTimerType: 1,
    savedIncidentAlertId: 'alert-1',
  };
  expect(await app.requests('eventTimer')).toMatchObject([{ path: '/api/eventTimer/timer-1', body }]);

  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify({ ...timer, timeStampEnd: '2026-01-01T10:10:00Z' }));
  await phone.runBackgroundTask(timerTask);
  expect(phone.storage.has('VIZE_ZIDUV_TIMER')).toBe(false);
  expect(phone.backgroundTasks).toHaveProperty([timerTask]);
  await phone.runBackgroundTask(timerTask);
  expect(phone.backgroundTasks).toEqual({});
  expect(await app.requests('eventTimer')).toHaveLength(1);
});
