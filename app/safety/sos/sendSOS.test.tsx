import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openSent } from '../../../test/openSent';
import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { toasts } from '../../components/toast/toasts';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { restoreSent } from '../../core/sent/keepSent';
import { resumeSent } from '../../core/sent/resumeSent';
import { developerToggles } from '../../core/store/featuresReducer';
import { Time } from '../../core/utils/dayjs';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { callNativeDialerRI } from '../panic/callNativeDialerRI';
import { getContactsSuccess } from '../panic/panicAlertsRIReducer';
import { setSOSTimerRun } from '../state/sosTimerReducer';
import { finishTimer } from '../timer/sosTimerService';
import { VizeZiduv } from '../timer/VizeZiduv';
import { EmergencyNumbers } from './EmergencyNumbers';
import { readSOS } from './readSOS';
import { callForHelp, doSendSOSNotification } from './sendSOS';
import { SOSLocationView } from './SOSLocationView';
import { dispatchLoadSOSData, getEmergencyNumbersByCountryCode, loadSOS, showSOSModal } from './sosService';

const sos = { method: 'POST', path: '/api/sos' };

const timer = {
  eventTimerId: 't',
  timeStampStart: new Date(Date.now() - Time.hour).toJSON(),
  timeStampEnd: new Date(Date.now() + Time.hour).toJSON(),
  timeZoneStr: '',
  eventTimerType: 1,
};

const france = { countryCode: 'FR', country: 'France' };

afterEach(() => jest.restoreAllMocks());

/** Sam, last seen in France, with the dialog open. */
const start = async (given: Partial<typeof phone> = {}, country: object | null = france) => {
  const app = await startApp({ person: 'sam' });
  // The organisation wants no panic.
  app.dispatch(developerToggles.toggleRIPanicNumber(false));
  if (country) phone.storage.set('@EMERGENCY_COUNTRY', JSON.stringify(country));
  Object.assign(phone, given);
  await app.dispatch(loadSOS());
  app.dispatch(showSOSModal(true));
  return {
    ...app,
    flags: (kind?: 'panic') => {
      const { isCalling, isSOSTaken } = readSOS(app.getState(), kind);
      return [isCalling, isSOSTaken];
    },
    /** Where the organisation was told to look, oldest first. */
    alerts: async () =>
      (await app.requests('POST /api/sos')).map(
        ({ body }) => body as { latitude: number; longitude: number },
      ),
    dialog: () => app.getState().modalReducer.uiModalConfig,
    told: () => app.getState().modalReducer.uiModalConfig.title,
  };
};

it.each([
  ['refused', { status: 403 }, 'Not sent'],
  ['unanswered', { drop: true }, 'Not confirmed'],
  ['taken by a service that breaks', { status: 500 }, 'Not confirmed'],
])('says when an SOS is %s, also below the dialer', async (_case, reply, title) => {
  const app = await start();
  app.dispatch(setSOSTimerRun(timer));
  await app.reply({ ...sos, ...reply });
  const dialling = app.dispatch(callForHelp('112'));
  expect(app.flags()).toEqual([true, false]);
  await dialling;
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.told()).toBe(title));
  expect(app.flags()).toEqual([false, false]);
  // A running timer still calls for help.
  expect(await app.requests('/eventTimer/stop')).toEqual([]);
});

it('tells whoever signs in again of an SOS that their ended session has refused', async () => {
  const app = await start();
  const { accountId } = app.getState().sentReducer;
  await app.reply({ ...sos, status: 401 });
  void app.dispatch(doSendSOSNotification());
  app.dispatch(showSOSModal(false));
  await waitFor(() => expect(app.getState().sentReducer.mine).toEqual([]));
  app.dispatch(openSent(accountId));
  expect(app.dialog()).toMatchObject({ title: 'Not sent', description2: 'Emergency SOS' });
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
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(app.told()).toBeUndefined();
  expect(phone.events).toEqual([]);
  const [request] = await app.requests('POST');
  expect(request?.body).toMatchObject(phone.position ?? {});
  // From now on a number is only called.
  await app.dispatch(callForHelp('112'));
  expect(app.flags()).toEqual([true, true]);
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  expect(await app.requests('POST')).toHaveLength(1);
});

it('declares a panic, too, as long as nobody knows whether the organisation wants one', async () => {
  const app = await start();
  app.dispatch(developerToggles.toggleRIPanicNumber(true));
  await app.reply({ method: 'GET', path: '/authenticated', drop: true });
  await app.dispatch(callForHelp('112'));
  const findPanic = () => app.getState().sentReducer.mine.find(({ kind }) => kind === 'panic');
  await waitFor(() => expect(findPanic()).toMatchObject({ fate: 'unknown', next: 'send' }));
  // The organisation has the SOS: nobody has to read that a panic waits, for which there may be no account.
  expect([app.told(), await app.alerts()]).toMatchObject([undefined, { length: 1 }]);
  expect(await app.requests('PUT')).toEqual([]);
  await app.dispatch(resumeSent());
  expect(await app.requests('PUT')).toMatchObject([{ body: { panicked: '1' } }]);
  expect(await app.requests('/emergencies/')).not.toEqual([]);
  expect(app.getState().panicAlertsRIReducer.isPanic).toBe(true);
});

it.each([{ body: '' }, { status: 404 }])(
  'lets no panic wait that nobody can be told of: %j',
  async (none) => {
    const app = await start();
    app.dispatch(developerToggles.toggleRIPanicNumber(true));
    await app.reply({ method: 'GET', path: '/authenticated', ...none });
    await app.dispatch(callForHelp());
    await waitFor(() => expect(app.flags()).toEqual([true, true]));
    await waitFor(() => expect(app.getState().sentReducer.mine.filter(({ next }) => next)).toEqual([]));
    expect(await app.alerts()).toHaveLength(1);
  },
);

const marseille = { latitude: 43.2965, longitude: 5.3698 };

it('looks for the position once more with the press', async () => {
  const app = await start({ position: undefined });
  phone.position = marseille;
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(await app.alerts()).toEqual([marseille]);
});

const street = { ...marseille, accuracy: 8 };
const district = { latitude: 43.3, longitude: 5.4, accuracy: 2500 };

it.each([
  ['named only the country', {}, undefined],
  ['was sent while the location was refused', { isLocationOn: false }, undefined],
  ['named only the district', {}, district],
])('the exact place follows an alert that %s', async (_case, given, position) => {
  const app = await start({ ...given, position });
  render(<SOSLocationView />);
  await act(async () => void (await app.dispatch(doSendSOSNotification())));
  const [first] = await app.alerts();
  expect(first).not.toEqual(street);
  expect(screen.getByText('The SOS alert names only this location.')).toBeOnTheScreen();
  phone.isLocationOn = true;
  phone.moveTo(street);
  await waitFor(async () => expect(await app.alerts()).toEqual([first, street]));
  await waitFor(() => expect(screen.getByText(/Marseille/)).toBeOnTheScreen());
  await waitFor(() => expect(toasts.current.get()?.text1).toMatch(/^SOS Alert Sent: .*Marseille/));
  expect(app.flags()).toEqual([true, true]);
});

/** An SOS that the service has taken, and which then gives no reply to a better place for so many minutes. */
const loseReplies = async (position: typeof phone.position, better: typeof street, minutes: number) => {
  const app = await start({ position });
  await app.dispatch(doSendSOSNotification());
  const sent = readSOS(app.getState()).place;
  jest.useFakeTimers();
  const alert = jest.spyOn(SOSServiceApi, 'sendSOSLocationApi');
  alert.mockResolvedValue({ fate: 'unknown', status: 504 });
  const pass = async (count: number, place: typeof street) => {
    for (let minute = 0; minute < count; minute += 1) {
      phone.moveTo(place);
      await jest.advanceTimersByTimeAsync(Time.minute);
    }
  };
  await pass(minutes, better);
  return { app, sent, alert, pass };
};

it('repeats an exact place without an answer three times, and shows the one that has arrived', async () => {
  const { app, sent, alert } = await loseReplies(district, street, 10);
  expect(alert).toHaveBeenCalledTimes(4);
  expect(sent?.position).toEqual(district);
  expect(readSOS(app.getState())).toMatchObject({ isSOSTaken: true, isSearching: false, place: sent });
});

it('tells the exact place also when a rough one got no answer before', async () => {
  const { alert, pass } = await loseReplies(undefined, district, 10);
  alert.mockResolvedValue({ fate: 'taken', data: true, status: 200, address: '' });
  await pass(1, street);
  expect(alert.mock.calls.map(([place]) => place)).toMatchObject([district, district, street]);
});

it('shows beside "sent" what was sent, wherever the person runs', async () => {
  const app = await start({ position: street });
  await app.dispatch(doSendSOSNotification());
  app.dispatch(setPhonePosition({ latitude: 50, longitude: 8, takenAt: Date.now() }));
  expect(readSOS(app.getState()).place).toMatchObject({ position: street });
});

it('asks at the next start about an alert that was cut off, and sends help to the place of then', async () => {
  const app = await start({ position: street });
  await app.reply({ ...sos, delayMs: 60_000 });
  void app.dispatch(doSendSOSNotification());
  await waitFor(async () => expect(await app.alerts()).toHaveLength(1));
  const stored = String(phone.secrets.get('SENT'));

  const next = await start({ position: undefined });
  phone.secrets.set('SENT', stored);
  await next.dispatch(restoreSent());
  next.dispatch(openSent(next.getState().sentReducer.accountId));
  expect(next.dialog()).toMatchObject({ title: 'Not confirmed', description2: 'Emergency SOS' });
  next.dialog().listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(next.flags()).toEqual([true, true]));
  expect(await next.alerts()).toEqual([street]);
});

it('says how old a place is', async () => {
  const app = await start();
  await app.dispatch(dispatchLoadSOSData(phone.position ?? marseille));
  passTime(3 * Time.hour);
  phone.position = undefined;
  render(<SOSLocationView />);
  expect(screen.getByText('3 hours ago')).toBeOnTheScreen();
  expect(screen.getByText('The SOS alert names only this location.')).toBeOnTheScreen();
});

it.each([
  ['refused', 500, 0],
  ['taken', 200, 1],
])('a panic that is %s leaves the running timer alone, or stops it', async (_case, status, stops) => {
  const app = await start();
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  app.dispatch(setSOSTimerRun({ ...timer, timeStampEnd: new Date(Date.now() + Time.hour).toJSON() }));
  render(<VizeZiduv />);
  app.dispatch(getContactsSuccess([{ phone: '112' }]));
  await app.reply({ method: 'POST', path: '/emergencies/112', status: 200 });
  await app.reply({ method: 'PUT', path: '/users/_myself', status });
  await app.dispatch(callNativeDialerRI('999'));
  expect(phone.events).toMatchObject([{ kind: 'dial' }]);
  await waitFor(() => expect(app.flags('panic')).toEqual(status === 200 ? [true, true] : [false, false]));
  await waitFor(async () => expect(await app.requests('/eventTimer/stop')).toHaveLength(stops));
});

it('sends help to the chosen country when the phone has no position, and nowhere without one', async () => {
  const app = await start({ isLocationOn: false }, null);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.told()).toBe('Not sent'));
  expect(await app.requests('POST')).toEqual([]);

  // Places all over the world are called Albania: no search for the name decides where help goes.
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'AL', country: 'Albanien' }));
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  const [place] = await app.alerts();
  expect([Math.round(place?.latitude ?? 0), Math.round(place?.longitude ?? 0)]).toEqual([41, 20]);
});

it('keeps nobody from a number while the alert is on its way', async () => {
  const app = await start();
  await app.reply({ ...sos, delayMs: 500 });
  render(<EmergencyNumbers onPress={(number) => app.dispatch(callForHelp(number))} />);
  fireEvent.press(screen.getByText('SEND SOS ALERT ONLY'));
  fireEvent.press(screen.getByText('EMERGENCY SERVICES'));
  await waitFor(() => expect(phone.events).toMatchObject([{ kind: 'dial' }]));
  await waitFor(() => expect(app.flags()).toEqual([true, true]));
  expect(await app.alerts()).toHaveLength(1);
});

const reversed = { method: 'GET', path: '/api/place/reverse/*' };

it.each([
  ['only the country', { body: { countryCode: 'DZ', country: 'Algeria' } }, ['Algeria']],
  ['no address', { body: {} }, ['Select a Location']],
  ['no answer', { status: 500 }, ['Select a Location']],
])('names the point that the organisation gets where the service has %s', async (_case, reply, others) => {
  // No position of the phone asks for its address meanwhile.
  const app = await start({ position: undefined });
  phone.storage.delete('@EMERGENCY_COUNTRY');
  await app.reply({ ...reversed, ...reply, times: 9 });
  const position = { latitude: 25, longitude: 2.123456 };
  app.dispatch(setPhonePosition({ ...position, takenAt: Date.now() }));
  await app.dispatch(dispatchLoadSOSData(position));
  render(<SOSLocationView />);
  for (const text of ['25.00000, 2.12346', ...others]) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('Unknown Location')).toBeNull();
});
