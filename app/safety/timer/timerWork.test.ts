import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { resumeSent } from '../../core/sent/resumeSent';
import { sendAgain } from '../../core/sent/sent';
import { setSent } from '../../core/sent/sentReducer';
import type { Sent } from '../../core/sent/types';
import { Time } from '../../core/utils/dayjs';
import { instantOf } from '../../core/utils/instantOf';
import { cancelTimer, runTimer } from './sosTimerService';
import { getTimeForTimer } from './timerTime';

const lists = { method: 'GET', path: '/user/eventTimers' };
const stop = { method: 'POST', path: '/eventTimer/stop' };
const start = { method: 'POST', path: '/eventTimer/start' };

const running = (app: App) => app.getState().sosTimerReducer;
const told = (app: App) => app.getState().modalReducer.uiModalConfig;

const startTimer = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  return app;
};

const lastStart = async (app: App) =>
  Object((await app.requests('/eventTimer/start')).at(-1)?.body) as Record<string, string>;

it('lasts as long as it was set, also when the script still has the clock of another zone', async () => {
  const app = await startApp({ person: 'sam' });
  const zone = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  zone.mockReturnValue({ timeZone: 'Asia/Dubai' } as Intl.ResolvedDateTimeFormatOptions);
  await app.dispatch(runTimer({ hour: 0, minute: 45 }));
  zone.mockRestore();
  const { TimeStampEnd, TimeZone } = await lastStart(app);
  expect(TimeZone).toBe('Asia/Dubai');
  expect(Math.round((instantOf(String(TimeStampEnd), TimeZone) - Date.now()) / 60_000)).toBe(45);
});

it('goes by the clock of the service on a phone that is six minutes slow', async () => {
  const app = await startApp({ person: 'sam' });
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() - 6 * 60_000);
  await app.dispatch(runTimer({ hour: 0, minute: 16 }));
  const { TimeStampEnd, TimeZone } = await lastStart(app);
  const minutes = (milliseconds: number) => Math.round(milliseconds / 60_000);
  expect(minutes(instantOf(String(TimeStampEnd), TimeZone) - now())).toBe(16);
  expect(minutes(getTimeForTimer(running(app)))).toBe(16);
  expect(minutes(Number(phone.scheduled[0]?.date) - Date.now())).toBe(1);
  clock.mockRestore();
});

it.each([
  ['with the next network', 1, 'taken', false],
  ['unless the person may count on the timer again', 20, 'refused', true],
])('stops a timer that was stopped in a tunnel %s', async (_case, minutes, fate, isRun) => {
  const app = await startTimer();
  await app.reply({ ...stop, drop: true });
  await app.reply({ ...lists, drop: true });
  await app.dispatch(cancelTimer(running(app)));
  const age = minutes * 60_000;
  const pressedAt = Date.now() - age;
  const earlier = app
    .getState()
    .sentReducer.all.map((sent) => ({ ...sent, sentAt: pressedAt, leftAt: pressedAt }));
  app.dispatch(setSent(earlier));
  await app.dispatch(resumeSent());
  expect([running(app).isRun, app.getState().sentReducer.mine.at(-1)?.fate]).toEqual([isRun, fate]);
});

it('goes on with the stop of a timer for which the service was busy', async () => {
  const app = await startTimer();
  await app.reply({ ...stop, status: 503 });
  await app.dispatch(cancelTimer(running(app)));
  expect([running(app).isRun, told(app).title]).toEqual([true, 'Not sent']);
  await app.dispatch(resumeSent());
  expect([running(app).isRun, told(app).title]).toEqual([false, undefined]);
});

it('asks whoever starts a timer without an identity to sign in, at each try', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ ...start, status: 401, times: 2 });
  await app.reply({ ...lists, status: 401, times: 2 });
  const signIn = { title: 'Not sent', description: 'Please sign in again to continue using the app.' };
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect([told(app), app.getState().loginReducer.showDialog]).toMatchObject([signIn, true]);
  const [sent] = app.getState().sentReducer.mine;
  expect(await app.dispatch(sendAgain(sent as Sent))).toBe('refused');
  expect(told(app)).toMatchObject(signIn);
  // They have signed in.
  expect(await app.dispatch(sendAgain(sent as Sent))).toBe('taken');
});

it.each([
  ['starts', 'START TIMER'],
  ['stops', 'STOP TIMER'],
])('lets whoever %s a timer and pockets the phone feel that it has failed', async (press, message) => {
  const app = await (press === 'stops' ? startTimer() : startApp({ person: 'sam' }));
  await app.reply({ ...start, drop: true });
  await app.reply({ ...stop, drop: true });
  const pressing = app.dispatch(
    press === 'stops' ? cancelTimer(running(app)) : runTimer({ hour: 1, minute: 0 }),
  );
  phone.setAppState('background');
  await pressing;
  expect(phone.notifications).toMatchObject([{ title: 'Not sent', message, userInfo: { type: 128 } }]);
});

const here = { latitude: 48.9, longitude: 2.4, accuracy: 8 };

it('starts at once where the phone has just been', async () => {
  const app = await startApp({ person: 'sam' });
  app.dispatch(setPhonePosition({ ...here, takenAt: Date.now() }));
  phone.isSearching = true;
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  expect(await lastStart(app)).toMatchObject({ Latitude: here.latitude });
});

it('tells the exact place as soon as the phone has found it', async () => {
  const app = await startApp({ person: 'sam' });
  phone.position = { latitude: 48.91, longitude: 2.41, accuracy: 3000 };
  await app.reply({ ...start, isDone: true, delayMs: 300 });
  const starting = app.dispatch(runTimer({ hour: 1, minute: 0 }));
  await waitFor(async () => expect(await lastStart(app)).toMatchObject({ Latitude: 48.91 }));
  phone.position = here;
  await starting;
  const told = async () => (await app.requests('PATCH')).map(({ body }) => body);
  await waitFor(async () => expect(await told()).toMatchObject([{ latitude: here.latitude }]));
});

it.each([
  ['with a fraction', (end: string) => `${end}.0000000`],
  ['in UTC', (end: string, zone: string) => new Date(instantOf(end, zone)).toISOString()],
])(
  'finds the timer whose start had no answer, though the service writes its end %s',
  async (_case, write) => {
    const app = await startApp({ person: 'sam' });
    await app.reply({ ...start, drop: true, isDone: true });
    await app.reply({ ...lists, drop: true });
    await app.dispatch(runTimer({ hour: 1, minute: 0 }));
    const { TimeStampEnd = '', TimeZone = '' } = await lastStart(app);
    const timer = { eventTimerId: 't1', timeStampEnd: write(TimeStampEnd, TimeZone), timeZoneStr: TimeZone };
    await app.reply({ ...lists, body: { result: { eventTimers: [timer] } }, times: 9 });
    await app.dispatch(resumeSent());
    expect([running(app).isRun, app.getState().sentReducer.mine.at(-1)?.fate]).toEqual([true, 'taken']);
  },
);

it('says in the end that no timer runs when a start has got lost on its way', async () => {
  const app = await startApp({ person: 'sam' });
  // The phone has looked for its position first.
  await app.reply({ method: 'GET', path: '/profile/sosOption', delayMs: 1500 });
  await app.reply({ ...start, drop: true });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  const title = () => app.getState().modalReducer.uiModalConfig.title;
  expect(title()).toBe('Not confirmed');
  passTime(Time.minute - 1000);
  await app.dispatch(resumeSent());
  expect(title()).toBe('Not sent');
});
