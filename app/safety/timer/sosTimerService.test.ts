import { waitFor } from '@testing-library/react-native';

import { openSent } from '../../../test/openSent';
import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { sendCheckOut } from '../../checkin/checkIn/sendCheckIn';
import { hideUIModal } from '../../components/dialogs/modalReducer';
import { toasts } from '../../components/toast/toasts';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { restoreSent } from '../../core/sent/keepSent';
import { resumeSent } from '../../core/sent/resumeSent';
import { logout } from '../../core/store/appReducer';
import { dayjs, Time } from '../../core/utils/dayjs';
import { doSendSOSNotification } from '../sos/sendSOS';
import { setSOSTimerRun, stopSOSTimerRun } from '../state/sosTimerReducer';
import { getRecentTimer } from './recentTimers';
import { cancelTimer, finishTimer, restoreSOSTimer, runTimer, showStoredTimer } from './sosTimerService';
import { describeTimeLeft, getHoursAndMinutes, getTimeForTimer } from './timerTime';

const recordKey = 'VIZE_ZIDUV_TIMER';
const updateTask = 'com.halvern.updateVizeZiduvLocationTask';
const lists = { method: 'GET', path: '/user/eventTimers' };
const stop = { method: 'POST', path: '/eventTimer/stop' };
const start = { method: 'POST', path: '/eventTimer/start' };

const running = (app: App) => app.getState().sosTimerReducer;
const told = (app: App) => app.getState().modalReducer.uiModalConfig;

const startTimer = async (minute = 16) => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(runTimer({ hour: 0, minute }));
  return app;
};

it('starts a timer with all that belongs to it, and takes all of it away', async () => {
  phone.storage.set('RECENT_TIMER', '[{');
  const app = await startTimer();
  const { eventTimerId, isRun, timeStampEnd } = running(app);
  expect(isRun).toBe(true);
  expect(phone.scheduled).toMatchObject([{ id: '128', userInfo: { type: 128 } }]);
  expect(phone.scheduled[0]?.date?.getTime()).toBe(Date.parse(timeStampEnd) - 15 * 60_000);
  expect(JSON.parse(phone.storage.get(recordKey) ?? '')).toMatchObject({
    eventTimerId,
    notificationUUID: expect.any(String),
  });
  expect(phone.backgroundTasks).toHaveProperty([updateTask], 300_000);
  expect(await getRecentTimer()).toEqual([
    { hour: 0, minute: 16 },
    { hour: 1, minute: 45 },
    { hour: 16, minute: 15 },
  ]);

  // Its time may have come by now.
  phone.notifications = phone.scheduled;
  await app.dispatch(cancelTimer(running(app)));
  expect(running(app).isRun).toBe(false);
  expect([phone.scheduled, phone.storage.has(recordKey), phone.backgroundTasks]).toEqual([[], false, {}]);
  expect(phone.notifications).toEqual([]);
});

it('reminds of no timer that is as short as the reminder is early', async () => {
  await startTimer(15);
  expect(phone.scheduled).toEqual([]);
});

it.each([
  ['the service refuses it', { ...start, status: 500 }, 'Not sent'],
  ['its identity has ended', { ...start, status: 401 }, 'Not sent'],
  ['there is no alert to raise', { method: 'GET', path: '/sosOption', status: 420 }, 'Not sent'],
])('shows no timer when %s', async (_case, reply, title) => {
  const app = await startApp({ person: 'sam' });
  await app.reply(reply);
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect([running(app).isRun, told(app).title]).toEqual([false, title]);
  expect(phone.storage.has(recordKey)).toBe(false);
});

it.each([{ status: 204 }, { status: 202, body: {} }, { status: 408 }, { status: 503 }, { drop: true }])(
  'shows a timer that the service has started, though it answers %j',
  async (reply) => {
    const app = await startApp({ person: 'sam' });
    await app.reply({ ...start, isDone: true, ...reply });
    await app.dispatch(runTimer({ hour: 1, minute: 0 }));
    expect([running(app).isRun, told(app).title]).toEqual([true, undefined]);
  },
);

it.each([
  ['has it', (eventTimers: object[]) => ({ body: { result: { eventTimers } } }), true, undefined],
  ['has none yet', () => ({ body: { result: { eventTimers: [] } } }), false, 'Not confirmed'],
  ['is lost, too', () => ({ drop: true }), false, 'Not confirmed'],
])('asks for the list when the answer to a start is lost; it %s', async (_case, listed, isRun, title) => {
  const app = await startApp({ person: 'sam' });
  // The start may fall into any of the next seconds.
  const ends = Array.from({ length: 10 }, (_, second) => dayjs().add(60, 'minute').add(second, 'second'));
  const timers = ends.map((end) => ({ eventTimerId: 't', timeStampEnd: end.format('YYYY-MM-DDTHH:mm:ss') }));
  await app.reply({ ...start, drop: true });
  await app.reply({ ...lists, ...listed(timers) });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect([running(app).isRun, told(app).title]).toEqual([isRun, title]);
});

it.each([
  ['refused', [{ ...stop, status: 500 }], true, 'Not sent'],
  [
    'without an answer',
    [
      { ...stop, drop: true },
      { ...lists, drop: true },
    ],
    true,
    'Not confirmed',
  ],
  ['without an answer, and still there', [{ ...stop, drop: true }], true, 'Not sent'],
  [
    'refused, for it is gone',
    [
      { ...stop, status: 404 },
      { ...lists, body: { result: { eventTimers: [] } }, times: 2 },
    ],
    false,
    undefined,
  ],
  [
    'without an answer, but gone',
    [
      { ...stop, drop: true },
      { ...lists, body: { result: { eventTimers: [] } }, times: 2 },
    ],
    false,
    undefined,
  ],
])('goes on showing a timer unless it was stopped: %s', async (_case, replies, isRun, title) => {
  const app = await startTimer();
  for (const reply of replies) await app.reply(reply);
  await app.dispatch(cancelTimer(running(app)));
  expect([running(app).isRun, told(app).title]).toEqual([isRun, title]);
  expect(phone.scheduled).toHaveLength(isRun ? 1 : 0);
});

it('starts and stops one timer however often it is asked to', async () => {
  const app = await startApp({ person: 'sam' });
  const twice = (action: () => ReturnType<typeof runTimer>) =>
    Promise.all([app.dispatch(action()), app.dispatch(action())]);
  await twice(() => runTimer({ hour: 1, minute: 0 }));
  await twice(() => cancelTimer(running(app)));
  const changes = (await app.requests('POST /api/eventTimer')).map(({ path }) => path.split('/').at(-1));
  expect([changes, told(app).title]).toEqual([['start', 'stop'], undefined]);
});

it('asks whoever stops a timer without a session to sign in, and goes on showing it', async () => {
  const app = await startTimer();
  await app.reply({ ...stop, status: 401, times: 2 });
  // Only the identity has ended.
  await app.dispatch(cancelTimer(running(app)));
  expect([running(app).isRun, told(app).description]).toEqual([
    true,
    'Please sign in again to continue using the app.',
  ]);
  await app.reply({ method: 'GET', path: '/sosOption', status: 401 });
  await app.dispatch(cancelTimer(running(app)));
  expect(app.getState().sessionReducer.who).toBe('nobody');
  const unsent = app.getState().sentReducer.all.filter(({ fate }) => fate !== 'taken');
  expect(unsent.at(-1)).toMatchObject({ kind: 'stopTimer', fate: 'refused', reason: undefined });
  expect(phone.storage.has(recordKey)).toBe(true);
});

it('tells whoever stops a timer too late for an answer, or tries again then, that the alert may be out', async () => {
  const app = await startTimer();
  const timer = { ...running(app), timeStampEnd: new Date(Date.now() + 100).toISOString() };
  app.dispatch(setSOSTimerRun(timer));
  await app.reply({ ...stop, delayMs: 1300 });
  await app.dispatch(cancelTimer(timer));
  const mayBeOut = { title: 'Not confirmed', description: 'Emergency SOS Active' };
  expect(told(app)).toMatchObject(mayBeOut);

  app.dispatch(stopSOSTimerRun());
  app.dispatch(hideUIModal());
  await app.dispatch(cancelTimer(timer));
  expect(told(app)).toMatchObject(mayBeOut);
  // Late answers change nothing any more.
  const stops = async () => (await app.requests('/eventTimer/stop')).map(({ status }) => !!status);
  await waitFor(async () => expect(await stops()).toEqual([true, true]));
  expect(told(app)).toMatchObject(mayBeOut);
});

it('calls no timer stopped that is gone seconds before its end: the service may have a faster clock', async () => {
  const app = await startTimer();
  app.dispatch(setSOSTimerRun({ ...running(app), timeStampEnd: new Date(Date.now() + 5000).toISOString() }));
  await app.reply({ ...stop, status: 404 });
  await app.reply({ ...lists, body: { result: { eventTimers: [] } }, times: 2 });
  await app.dispatch(cancelTimer(running(app)));
  expect([running(app).isRun, told(app).title]).toEqual([true, 'Not sent']);
  await app.dispatch(restoreSOSTimer());
  expect([running(app).isRun, told(app).title]).toEqual([false, 'Emergency SOS Active']);
});

it('leaves a timer alone that was started while the stop of another one was on its way', async () => {
  const app = await startTimer();
  const [first, second] = [running(app), { ...running(app), eventTimerId: 'second' }];
  await app.reply({ ...stop, delayMs: 300 });
  const stopping = app.dispatch(cancelTimer(first));
  app.dispatch(setSOSTimerRun(second));
  await stopping;
  expect(running(app)).toMatchObject({ isRun: true, eventTimerId: 'second' });
  expect(phone.storage.has(recordKey)).toBe(true);
});

it('says at the end of a timer that the alert is out, in place of what had failed before', async () => {
  const app = await startTimer();
  await app.reply({ ...stop, status: 500 });
  await app.dispatch(cancelTimer(running(app)));
  await app.reply({ method: 'GET', path: '/checkin/disable', status: 500 });
  await app.dispatch(sendCheckOut());
  expect(told(app).description2).toBe('STOP TIMER');
  await app.dispatch(finishTimer(running(app)));
  expect([told(app).title, running(app).isRun]).toEqual(['Emergency SOS Active', false]);
  told(app).listButtons?.[0]?.onPressButton?.();
  expect(told(app)).toMatchObject({
    title: 'Not confirmed',
    description2: expect.stringMatching(/^CHECK OUT/),
  });
});

it('still sends an SOS that waits at the end of a timer, whose alert names an older place', async () => {
  const app = await startTimer();
  await app.reply({ method: 'POST', path: '/api/sos', status: 503 });
  await app.dispatch(doSendSOSNotification());
  await app.dispatch(finishTimer(running(app)));
  await app.dispatch(resumeSent());
  expect((await app.requests('POST /api/sos')).map(({ status }) => status)).toEqual([503, 200]);
});

it('still sends an SOS that was under way at the end of a timer, and was refused', async () => {
  const app = await startTimer();
  await app.reply({ method: 'POST', path: '/api/sos', status: 503, delayMs: 500 });
  const sending = app.dispatch(doSendSOSNotification());
  await waitFor(async () => expect(await app.requests('POST /api/sos')).toHaveLength(1));
  await app.dispatch(finishTimer(running(app)));
  await sending;
  await app.dispatch(resumeSent());
  expect((await app.requests('POST /api/sos')).map(({ status }) => status)).toEqual([503, 200]);
});

it('shows another timer of the person when one has ended', async () => {
  const app = await startTimer();
  const last = running(app);
  const eventTimers = [last, { ...last, eventTimerId: 'next' }];
  await app.reply({ method: 'GET', path: '/user/eventTimers', body: { result: { eventTimers } } });
  await app.dispatch(finishTimer(last));
  await waitFor(() => expect(running(app)).toMatchObject({ isRun: true, eventTimerId: 'next' }));
});

it('says at the next start that a timer has ended meanwhile', async () => {
  const app = await startTimer();
  const record = { ...running(app), timeStampEnd: new Date(Date.now() - 60_000).toJSON() };
  app.dispatch(logout());
  phone.storage.set(recordKey, JSON.stringify(record));
  await app.dispatch(showStoredTimer());
  expect([told(app).title, phone.storage.has(recordKey)]).toEqual(['Emergency SOS Active', false]);
});

it('says of no timer that it has ended because the phone has a fast clock', async () => {
  const app = await startTimer(5);
  const timer = running(app);
  passTime(10 * Time.minute);
  await app.dispatch(finishTimer(timer));
  expect([running(app).isRun, told(app).title]).toEqual([true, undefined]);
  app.dispatch(stopSOSTimerRun());
  passTime(10 * Time.minute);
  await app.dispatch(showStoredTimer());
  expect([running(app).isRun, told(app).title]).toEqual([true, undefined]);
});

it('says that a timer needs a position', async () => {
  const app = await startApp({ person: 'sam' });
  phone.isLocationOn = false;
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect(told(app)).toMatchObject({ title: 'Not sent', description: 'Location not detected' });
});

it('says so when help would go to where the phone was a while ago', async () => {
  const app = await startApp({ person: 'sam' });
  const [position, takenAt] = [{ latitude: 48.9, longitude: 2.4 }, Date.now() - 40 * 60_000];
  phone.position = undefined;
  app.dispatch(setPhonePosition({ ...position, takenAt }));
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect(running(app).isRun).toBe(true);
  expect(toasts.current.get()?.text1).toBe('Location: 40 minutes ago');
});

it('brings a timer back after a restart, without a network, too, and learns that it was stopped elsewhere', async () => {
  const app = await startTimer();
  const { eventTimerId } = running(app);
  app.dispatch(logout());
  await app.reply({ ...lists, drop: true });
  await app.dispatch(showStoredTimer());
  await app.dispatch(restoreSOSTimer());
  expect(running(app)).toMatchObject({ isRun: true, eventTimerId });

  await app.reply({ ...lists, body: { result: { eventTimers: [] } } });
  await app.dispatch(restoreSOSTimer());
  expect([running(app).isRun, phone.scheduled]).toEqual([false, []]);
});

it('keeps a timer that began elsewhere as one of its own', async () => {
  const app = await startApp({ person: 'sam' });
  const end = dayjs().add(1, 'hour').toISOString();
  const eventTimers = [
    { eventTimerId: 'elsewhere', timeStampStart: dayjs().toISOString(), timeStampEnd: end },
  ];
  await app.reply({ ...lists, body: { result: { eventTimers } }, times: 2 });
  await app.dispatch(restoreSOSTimer());
  expect(running(app)).toMatchObject({ isRun: true, eventTimerId: 'elsewhere' });
  expect(phone.scheduled).toHaveLength(1);
  expect(phone.backgroundTasks).toHaveProperty([updateTask]);
  const record = { eventTimerId: 'elsewhere', notificationUUID: expect.any(String) };
  expect(JSON.parse(phone.storage.get(recordKey) ?? '')).toMatchObject(record);
});

it('starts no second timer when the first start was cut off and has arrived', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ ...start, delayMs: 60_000 });
  void app.dispatch(runTimer({ hour: 1, minute: 0 }));
  await waitFor(() => expect(phone.secrets.get('SENT')).toContain('"end"'));
  const stored = String(phone.secrets.get('SENT'));
  const { end } = JSON.parse(stored)[0].content;

  const next = await startApp({ person: 'sam' });
  phone.secrets.set('SENT', stored);
  await next.dispatch(restoreSent());
  next.dispatch(openSent(next.getState().sentReducer.accountId));
  expect(told(next)).toMatchObject({ title: 'Not confirmed', description2: 'START TIMER' });
  await next.reply({
    ...lists,
    body: { result: { eventTimers: [{ eventTimerId: 't', timeStampEnd: end }] } },
  });
  told(next).listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(running(next)).toMatchObject({ isRun: true, eventTimerId: 't' }));
  expect(await next.requests('/eventTimer/start')).toEqual([]);
});

it('calls no start that was cut off "not sent" while it may still arrive, and shows the timer when it does', async () => {
  const app = await startApp({ person: 'sam' });
  const sentAt = Date.now();
  const end = dayjs().add(1, 'hour').format('YYYY-MM-DDTHH:mm:ss');
  const { accountId } = app.getState().sentReducer;
  const facts = {
    id: 's',
    accountId,
    sentAt,
    triedSince: sentAt,
    lastsMs: Time.minute,
    tries: 0,
    what: 'START TIMER',
    subject: 'startTimer',
  };
  const content = { hour: 1, minute: 0, end };
  const sent = { ...facts, kind: 'startTimer', content, fate: 'underWay', next: 'ask', isUrgent: true };
  phone.secrets.set('SENT', JSON.stringify([sent]));
  await app.dispatch(restoreSent());
  app.dispatch(openSent(accountId));
  await app.dispatch(resumeSent());
  await app.reply({
    ...lists,
    body: { result: { eventTimers: [{ eventTimerId: 't', timeStampEnd: end }] } },
  });
  expect(told(app).title).toBe('Not confirmed');
  await app.dispatch(resumeSent());
  expect(running(app)).toMatchObject({ isRun: true, eventTimerId: 't' });
  expect(told(app).title).toBeUndefined();
});

it('shows another timer of the same person when one was stopped', async () => {
  const app = await startTimer();
  const first = running(app).eventTimerId;
  await app.dispatch(runTimer({ hour: 2, minute: 0 }));
  await app.dispatch(cancelTimer(running(app)));
  await waitFor(() => expect(running(app)).toMatchObject({ isRun: true, eventTimerId: first }));
});

it('shows the timer that ends first when the one before it was started after all', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ ...start, isDone: true, status: 500 });
  await app.reply({ ...lists, drop: true });
  await app.dispatch(runTimer({ hour: 0, minute: 20 }));
  expect([told(app).title, running(app).isRun]).toEqual(['Not confirmed', false]);
  told(app).listButtons?.at(-1)?.onPressButton?.();
  await app.dispatch(runTimer({ hour: 0, minute: 40 }));
  await waitFor(() => expect(getHoursAndMinutes(getTimeForTimer(running(app)))[1]).toBe(19));
});

it.each([
  [5_400_000, [1, 30, 0], '1 Hours 30 Minutes Remaining'],
  [7_530_000, [2, 5, 30], '2 Hours 5 Minutes Remaining'],
  [330_000, [0, 5, 30], '5 Minutes 30 Seconds Remaining'],
  [59_999, [0, 0, 59], '59 Seconds Remaining'],
  [90_000_000, [25, 0, 0], '25 Hours Remaining'],
])('words what is left of %d milliseconds', (milliseconds, parts, text) => {
  expect(getHoursAndMinutes(milliseconds)).toEqual(parts);
  expect(describeTimeLeft(milliseconds)).toBe(text);
});
