import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { runTimer } from '../../safety/timer/sosTimerService';
import { ports } from '../ports';
import { changeSetting_LocationReporting } from '../settings/settingsService';

it.each([
  ['alerts for an area', () => ports.startGeofencing()],
  ['location reports', (app: App) => app.dispatch(changeSetting_LocationReporting(true))],
  ['a timer', (app: App) => app.dispatch(runTimer({ hour: 1, minute: 0 }))],
])('%s ask for the position in the background, once it is allowed in front', async (_name, start) => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  Object.assign(phone.permissions, { location: 'blocked', backgroundLocation: 'denied' });
  await start(app);
  expect(phone.questions).toEqual([]);
  phone.permissions.location = 'granted';
  await start(app);
  expect(phone.questions).toEqual(['backgroundLocation']);
  await start(app);
  expect(phone.questions).toHaveLength(1);
});
