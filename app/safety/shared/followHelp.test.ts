import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { sendResponse } from '../../alerts/reply/sendResponse';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { followSent, resumeSent } from '../../core/sent/resumeSent';
import { developerToggles } from '../../core/store/featuresReducer';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { callNativeDialerRI } from '../panic/callNativeDialerRI';
import { iAmSafe, senRIResponse } from '../panic/senRIResponse';
import { callForHelp } from '../sos/sendSOS';
import { cancelTimer, runTimer } from '../timer/sosTimerService';
import { followHelp } from './followHelp';

const start = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  app.dispatch(developerToggles.toggleRIPanicNumber(false));
  followHelp();
  return app;
};

const startTimer = (app: App) => app.dispatch(runTimer({ hour: 1, minute: 0 }));

it.each([
  [
    'an SOS',
    'Emergency SOS',
    (app: App) => app.dispatch(callForHelp('112')),
    () => passTime(11 * Time.minute),
  ],
  [
    'a panic',
    'Emergency SOS',
    (app: App) => app.dispatch(callNativeDialerRI('112')),
    (app: App) => app.dispatch(senRIResponse(iAmSafe)),
  ],
  [
    'a timer',
    'Vize Ziduv',
    startTimer,
    (app: App) => app.dispatch(cancelTimer(app.getState().sosTimerReducer)),
  ],
])('the phone stays awake for %s, until it is over', async (_case, notice, begin, end) => {
  const app = await start();
  await begin(app);
  await waitFor(() => expect(phone.notice).toBe(notice));
  await end(app);
  // The next report of the phone is what makes it look at its clock.
  phone.moveTo({ latitude: 51, longitude: 0 });
  await waitFor(() => expect(phone.notice).toBeUndefined());
});

it('the phone doesn’t stay awake for a timer that has ended in a pocket', async () => {
  const app = await start();
  await startTimer(app);
  await waitFor(() => expect(phone.notice).toBe('Vize Ziduv'));
  phone.setAppState('background');
  passTime(2 * Time.hour);
  phone.moveTo({ latitude: 51, longitude: 0 });
  await waitFor(() => expect(phone.notice).toBeUndefined());
});

it('the exact place follows an SOS below the dialer', async () => {
  const app = await start();
  const district = { latitude: 43.3, longitude: 5.4, accuracy: 2500 };
  phone.position = district;
  app.dispatch(setPhonePosition({ ...district, takenAt: Date.now() }));
  await app.dispatch(callForHelp('112'));
  const street = { latitude: 43.2965, longitude: 5.3698, accuracy: 8 };
  phone.moveTo(street);
  await waitFor(async () => expect((await app.requests('POST /api/sos')).at(-1)?.body).toEqual(street));
  expect(phone.appState).toBe('background');
});

it('an SOS goes out where the phone may not stay awake, which it does as soon as it may', async () => {
  const app = await start();
  appStateManager.subscribe();
  app.dispatch(setPhonePosition({ latitude: 51, longitude: 0, takenAt: Date.now() }));
  phone.permissions.location = 'blocked';
  await app.dispatch(callForHelp('112'));
  await waitFor(async () => expect(await app.requests('POST /api/sos')).toHaveLength(1));
  expect(phone.notice).toBeUndefined();
  phone.permissions.location = 'granted';
  phone.setAppState('active');
  await waitFor(() => expect(phone.notice).toBe('Emergency SOS'));
});

it('whoever has put the phone away feels that it has given up, without a network, too', async () => {
  const app = await start();
  appStateManager.subscribe();
  followSent();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  await waitFor(() => expect(dialog().title).toBe('Not sent'));
  dialog().listButtons?.[1]?.onPressButton?.();
  phone.setAppState('background');
  expect(phone.notifications).toEqual([]);
  passTime(2 * Time.hour);
  phone.moveTo({ latitude: 51, longitude: 0 });
  await waitFor(() =>
    expect(phone.notifications).toMatchObject([{ title: 'Not sent', message: 'Emergency SOS' }]),
  );
  phone.setAppState('active');
  await waitFor(() => expect(phone.notifications).toEqual([]));
  expect(dialog()).toMatchObject({ title: 'Not sent', description: '2 hours ago' });
});

it('a late SOS says once that it has arrived', async () => {
  const app = await start();
  appStateManager.subscribe();
  followSent();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.getState().modalReducer.uiModalConfig.title).toBe('Not sent'));
  passTime(Time.minute);
  phone.setAppState('background');
  phone.setNetwork(true);
  await waitFor(() => expect(phone.notifications).toMatchObject([{ title: 'Sent' }]));
  phone.setAppState('active');
  await waitFor(() => expect(phone.notifications).toEqual([]));
  phone.setAppState('background');
  await app.dispatch(resumeSent());
  expect(phone.notifications).toEqual([]);
});

it('whoever has felt "Not sent" feels that the SOS has arrived, however soon', async () => {
  const app = await start();
  followSent();
  phone.setAppState('background');
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(phone.notifications).toMatchObject([{ title: 'Not sent' }]));
  phone.setNetwork(true);
  await waitFor(() => expect(phone.notifications).toMatchObject([{ title: 'Sent' }]));
});

it('a late SOS says nothing again when its exact place has followed', async () => {
  const app = await start();
  phone.position = { latitude: 43.3, longitude: 5.4, accuracy: 2500 };
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.getState().modalReducer.uiModalConfig.title).toBe('Not sent'));
  phone.setAppState('background');
  passTime(Time.minute);
  phone.setNetwork(true);
  void app.dispatch(resumeSent());
  await waitFor(() => expect(phone.notifications).toMatchObject([{ title: 'Sent' }]));
  phone.notifications = [];
  phone.moveTo({ latitude: 43.2965, longitude: 5.3698, accuracy: 8 });
  await waitFor(() => expect(app.getState().sentReducer.mine.at(-1)?.next).toBeUndefined());
  expect(phone.notifications).toEqual([]);
});

it('an SOS whose session has ended in the pocket goes on saying that it isn’t sent', async () => {
  const app = await start();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.getState().modalReducer.uiModalConfig.title).toBe('Not sent'));
  phone.setAppState('background');
  await app.dispatch(resumeSent());
  await app.reply({ method: 'POST', path: '/api/sos', status: 401 });
  phone.setNetwork(true);
  await app.dispatch(resumeSent());
  expect(app.getState().sessionReducer.who).toBe('nobody');
  await app.dispatch(resumeSent());
  const notSent = [{ title: 'Not sent', message: 'Emergency SOS' }];
  expect([phone.notifications, phone.scheduled]).toMatchObject([notSent, notSent]);
});

it('whoever has put the phone away over an answer feels that it was refused', async () => {
  const app = await start();
  phone.setAppState('background');
  await app.reply({ method: 'PUT', path: '/notifications/response', status: 500 });
  const answer = { response: 2, chosenResponses: [{ response: 2, freeForm: null }] };
  await app.dispatch(sendResponse({ id: 'A10' }, answer, 'I need help'));
  await waitFor(() =>
    expect(phone.notifications).toMatchObject([{ title: 'Not sent', message: 'I need help' }]),
  );
});

it('the system tells that a call was given up when the application is closed by then', async () => {
  const app = await start();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() =>
    expect(phone.scheduled).toMatchObject([{ title: 'Not sent', message: 'Emergency SOS' }]),
  );
  expect(phone.scheduled[0]?.date?.getTime()).toBeGreaterThan(Date.now() + Time.hour);
  phone.setNetwork(true);
  await app.dispatch(resumeSent());
  await waitFor(() => expect(phone.scheduled).toEqual([]));
});
