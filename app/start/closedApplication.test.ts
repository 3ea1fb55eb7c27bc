import { createTestClient } from '../../services/testClient';
import { phone } from '../../test/phone';
import { startApp } from '../../test/startApp';
import { authorizationManager } from '../core/network/authorizationManager';
import type * as Ports from '../core/ports';
import { getProfileRI } from '../risk-intelligence/profile/getProfileRI';
import type * as Start from './joinFeatures';

const task = 'com.halvern.updateVizeZiduvLocationTask';
const minute = 60_000;

/** The phone wakes the application for a task: no screen is ever drawn, and memory is empty. */
const wake = async () => {
  jest.resetModules();
  jest.requireActual<typeof Start>('./joinFeatures').joinFeatures();
  jest.requireActual<typeof Ports>('../core/ports').ports.initBackgroundHandler();
  await phone.runBackgroundTask(task, { closed: true });
};

it('does the work of a wake-up without a screen, and ends it when nobody answers, too', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const { accessToken = '', jwtToken: identity = '' } = authorizationManager;
  // The clocks of the place where the timer was started: the phone may have travelled since.
  const timeZone = 'Pacific/Pago_Pago';
  const timer = await createTestClient(app.port).startTimer({
    accessToken,
    identity,
    end: Date.now() + minute,
    timeZone,
  });
  phone.storage.set('USERS_WITH_LOCATION_REPORTING_ON', JSON.stringify([phone.storage.get('RI_ID')]));
  phone.storage.set('GHOST_LOCATION', 'true');
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify(timer));
  const place = { latitude: 51.5, longitude: -0.25 };
  phone.position = place;

  await wake();
  expect(Object.values(await app.locations())).toMatchObject([{ ...place, ghosted: true }]);
  expect(await app.requests('PATCH')).toMatchObject([
    {
      path: `/api/eventTimer/${timer.eventTimerId}`,
      status: 200,
      body: { ...place, savedIncidentAlertId: timer.notificationUUID },
    },
  ]);

  await app.stop();
  await wake();
});
