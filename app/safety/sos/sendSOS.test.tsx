import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { Time } from '../../core/utils/dayjs';
import { getContactsSuccess } from '../../risk-intelligence/state/panicAlertsRIReducer';
import { setSOSDeviceLocation } from '../state/sosReducer';
import { setSOSTimerRun } from '../state/sosTimerReducer';
import { finishTimer } from '../timer/sosTimerService';
import { callNativeDialerRI } from './callNativeDialerRI';
import { EmergencyNumbers } from './EmergencyNumbers';
import { askAboutLastSOS, callForHelp, doSendSOSNotification } from './sendSOS';
import { SOSLocationView } from './SOSLocationView';
import { dispatchLoadSOSData, getEmergencyNumbersByCountryCode, loadSOS, showSOSModal } from './sosService';

const sos = { method: 'POST', path: '/api/sos' };

const keptKey = 'UNCONFIRMED_SOS';

const timer = {
  eventTimerId: 't',
  timeStampStart: '',
  timeStampEnd: new Date(Date.now() + Time.hour).toJSON(),
  timeZoneStr: '',
  eventTimerType: 1,
};

const timerFunctions = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'setImmediate',
] as const;

/** Moves the clock alone. */
const passTime = (milliseconds: number) =>
  jest.useFakeTimers({
    doNotFake: [...timerFunctions, 'clearImmediate', 'nextTick', 'queueMicrotask', 'performance'],
    now: Date.now() + milliseconds,
  });

/** Every test begins some minutes after the last: the phone's position of then is no present one any more. */
let minutes = 0;

/** Sam, last seen in France, with the dialog open. */
const start = async (given: Partial<typeof phone> = {}) => {
  const app = await startApp({ person: 'sam' });
  phone.storage.set('@EMERGENCY_COUNTRY', JSON.stringify({ countryCode: 'FR', country: 'France' }));
  Object.assign(phone, given);
  minutes += 6;
  passTime(minutes * Time.minute);
  await app.dispatch(loadSOS());
  app.dispatch(showSOSModal(true));
  return {
    ...app,
    flags: () => {
      const { isSOSSent, isSOSTaken } = app.getState().sosReducer;
      return [isSOSSent, isSOSTaken];
    },
    /** Where the organisation was told to look, oldest first. */
    alerts: async () =>
      (await app.requests('POST /api/sos')).map(
        ({ body }) => body as { latitude: number; longitude: number },
      ),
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
  app.dispatch(setSOSTimerRun(timer));
  await app.reply({ ...sos, ...reply });
  app.dispatch(callForHelp('112'));
  expect(app.flags()).toEqual([true, false]);
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.told()).toBe(title), { timeout: 5000 });
  expect(app.flags()).toEqual([false, false]);
  // A running timer still calls for help.
  expect(await app.requests('/eventTimer/stop')).toEqual([]);
});

it('says no more of an SOS once the alert of a timer is out', async () => {
  const app = await start();
  await app.reply({ ...sos, delayMs: 200, status: 500 });
  const sending = app.dispatch(doSendSOSNotification());
  await app.dispatch(finishTimer(timer));
  await sending;
  expect([app.told(), app.flags()]).toEqual(['Emergency SOS Active', [false, false]]);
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
  expect(phone.storage.has(keptKey)).toBe(false);
  // From now on a number is only called.
  app.dispatch(callForHelp('112'));
  expect(app.flags()).toEqual([true, true]);
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  expect(await app.requests('POST')).toHaveLength(1);
});

const marseille = { latitude: 43.2965, longitude: 5.3698 };

it('looks for the position once more with the press', async () => {
  const app = await start({ position: undefined });
  phone.position = marseille;
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(await app.alerts()).toEqual([marseille]);
});

it('lets the position follow an alert that could name only the country', async () => {
  const app = await start({ position: undefined });
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.getState().sosReducer.isPositionOwed).toBe(true));
  const [country] = await app.alerts();
  expect(country).not.toEqual(marseille);
  phone.position = marseille;
  await waitFor(() => expect(app.getState().sosReducer.isPositionOwed).toBe(false), { timeout: 5000 });
  expect(app.flags()).toEqual([true, true]);
  expect(await app.alerts()).toEqual([country, marseille]);
});

it('says how old a place is, and sends help to the country that the person chooses instead', async () => {
  const app = await start();
  await app.dispatch(dispatchLoadSOSData(phone.position ?? marseille));
  passTime(3 * Time.hour);
  phone.position = undefined;
  await app.dispatch(loadSOS());
  render(<SOSLocationView />);
  expect(screen.getByText('3 hours ago')).toBeOnTheScreen();
  expect(screen.getByText('The SOS alert names only this location.')).toBeOnTheScreen();

  await act(() => app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'ES', country: 'Spain' })));
  expect(screen.queryByText('3 hours ago')).toBeNull();
  await act(() => app.dispatch(doSendSOSNotification()));
  const [place] = await app.alerts();
  expect(place?.latitude).toBeLessThan(44);
});

it.each([
  ['refused', 500, 0],
  ['taken', 200, 1],
])('a panic that is %s leaves the running timer alone, or stops it', async (_case, status, stops) => {
  const app = await start();
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  app.dispatch(setSOSTimerRun(timer));
  app.dispatch(getContactsSuccess([{ phone: '112' }]));
  await app.reply({ method: 'POST', path: '/emergencies/112', status: 200 });
  await app.reply({ method: 'PUT', path: '/users/_myself', status });
  await app.dispatch(callNativeDialerRI('999'));
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.flags()).toEqual(status === 200 ? [true, true] : [false, false]));
  await waitFor(async () => expect(await app.requests('/eventTimer/stop')).toHaveLength(stops));
});

it('asks at the next start about an alert that nobody has confirmed, and only whoever has sent it', async () => {
  const app = await start();
  const keep = (accountId: string) =>
    phone.storage.set(keptKey, JSON.stringify({ accountId, sentAt: Date.now() - 5 * Time.minute }));
  keep('somebody else');
  await app.dispatch(askAboutLastSOS());
  expect(app.told()).toBeUndefined();
  keep(JSON.parse(phone.storage.get('USER_DETAILS') ?? '{}').id);
  await app.dispatch(askAboutLastSOS());
  expect(app.getState().modalReducer.uiModalConfig).toMatchObject({
    title: 'Not confirmed',
    description: '5 minutes ago',
    description2: 'Emergency SOS',
  });
  app.getState().modalReducer.uiModalConfig.listButtons?.[1]?.onPressButton?.();
  await waitFor(() => expect(phone.storage.has(keptKey)).toBe(false));
});

it('sends help to the chosen country when the phone has no position, and nowhere without one', async () => {
  const app = await start();
  phone.isLocationOn = false;
  phone.storage.delete('@EMERGENCY_COUNTRY');
  await app.dispatch(loadSOS());
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.told()).toBe('Not sent'));
  expect(await app.requests('POST')).toEqual([]);

  // Places all over the world are called Albania: no search for the name decides where help goes.
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'AL', country: 'Albanien' }));
  app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  const [place] = await app.alerts();
  expect([Math.round(place?.latitude ?? 0), Math.round(place?.longitude ?? 0)]).toEqual([41, 20]);
});

it('keeps nobody from a number while the alert is on its way', async () => {
  const app = await start();
  await app.reply({ ...sos, delayMs: 500 });
  render(<EmergencyNumbers onPress={(number) => app.dispatch(callForHelp(number))} />);
  fireEvent.press(screen.getByText('Send SOS Alert Only'));
  fireEvent.press(screen.getByText('EMERGENCY SERVICES'));
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(await app.alerts()).toHaveLength(1);
});

const reversed = { method: 'GET', path: '/api/place/reverse/*' };

it.each([
  ['only the country', { body: { countryCode: 'DZ', country: 'Algeria' } }, ['Algeria']],
  ['no address', { body: {} }, ['Select a Location']],
  ['no answer', { status: 500 }, ['Select a Location']],
])('names the point that the organisation gets where the service has %s', async (_case, reply, others) => {
  const app = await start();
  phone.storage.delete('@EMERGENCY_COUNTRY');
  await app.reply({ ...reversed, ...reply });
  const position = { latitude: 25, longitude: 2.123456 };
  app.dispatch(setSOSDeviceLocation({ locationPermission: 'ALLOW', position, takenAt: Date.now() }));
  await app.dispatch(dispatchLoadSOSData(position));
  render(<SOSLocationView />);
  for (const text of ['25.00000, 2.12346', ...others]) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('Unknown Location')).toBeNull();
});
