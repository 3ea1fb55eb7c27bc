import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { ports } from '../ports';
import { changeSetting_LocationReporting } from '../settings/changeSettings';
import { startMonitoringAndroid } from './LocationTrackingService';

const timerTask = 'com.halvern.updateVizeZiduvLocationTask';

it.each([
  ['alerts for an area', () => ports.startGeofencing()],
  [
    'location reports',
    (app: Awaited<ReturnType<typeof startApp>>) => app.dispatch(changeSetting_LocationReporting(true)),
  ],
  ['a timer', () => startMonitoringAndroid(timerTask)],
])('%s ask for the position in the background, once it is allowed in front', async (_name, start) => {
  const app = await startApp();
  Object.assign(phone.permissions, { location: 'blocked', backgroundLocation: 'denied' });
  await start(app);
  expect(phone.questions).toEqual([]);
  phone.permissions.location = 'granted';
  await start(app);
  expect(phone.questions).toEqual(['backgroundLocation']);
  await start(app);
  expect(phone.questions).toHaveLength(1);
});
