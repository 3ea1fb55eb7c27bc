import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { setSOSTimerRun } from '../state/sosTimerReducer';
import { callForHelp } from './sendSOS';
import { getEmergencyNumbersByCountryCode, loadSOS, showSOSModal } from './sosService';

const sos = { method: 'POST', path: '/api/sos' };

const start = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(loadSOS());
  app.dispatch(showSOSModal(true));
  return {
    ...app,
    flags: () => {
      const { isSOSSent, isSOSTaken } = app.getState().sosReducer;
      return [isSOSSent, isSOSTaken];
    },
    told: () => app.getState().modalReducer.uiModalConfig.title,
  };
};

it.each([
  ['refused', { status: 500 }, 'Not sent'],
  ['unanswered', { drop: true }, 'Not confirmed'],
  ['refused with 420', { status: 420 }, 'Not sent'],
  ['the end of the session', { status: 401 }, 'Not sent'],
])('says when an SOS is %s; the dialer waits for nothing', async (_case, reply, title) => {
  const app = await start();
  app.dispatch(
    setSOSTimerRun({
      eventTimerId: 't',
      timeStampStart: '',
      timeStampEnd: '',
      timeZoneStr: '',
      eventTimerType: 1,
    }),
  );
  await app.reply({ ...sos, ...reply });
  app.dispatch(callForHelp('112'));
  expect(app.flags()).toEqual([true, false]);
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.told()).toBe(title));
  expect(app.flags()).toEqual([false, false]);
  // A running timer still calls for help.
  expect(await app.requests('/eventTimer/stop')).toEqual([]);
});

it('counts as sent when the service has it', async () => {
  const app = await start();
  await app.reply({ ...sos, delayMs: 100, status: 201 });
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(app.told()).toBeUndefined();
  expect(phone.events).toEqual([]);
  const [request] = await app.requests('POST');
  expect(request?.body).toMatchObject(phone.position ?? {});
  app.dispatch(callForHelp());
  expect(app.flags()).toEqual([true, false]);
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
});

it('sends help to the chosen country when the phone has no position, and nowhere without one', async () => {
  const app = await start();
  phone.isLocationOn = false;
  phone.storage.delete('@EMERGENCY_COUNTRY');
  await app.dispatch(loadSOS());
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.told()).toBe('Not sent'));
  expect(await app.requests('POST')).toEqual([]);

  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'FR', country: 'Frankreich' }));
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  const [request] = await app.requests('POST /api/sos');
  expect(request?.body).toEqual({ latitude: expect.any(Number), longitude: expect.any(Number) });
});
