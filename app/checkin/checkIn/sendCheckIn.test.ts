import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { toasts } from '../../components/toast/toasts';
import { screenTracking } from '../../core/navigation/screenTracking';
import { CheckInApiService } from '../../core/places/CheckInApiService';
import { mayJustArrive, restoreSent, resumeSent } from '../../core/sent/sent';
import { setSent } from '../../core/sent/sentReducer';
import { checkIn as arriveLate } from '../shared/checkInActions';
import type { Stay } from '../types';
import { sendCheckIn, sendCheckOut } from './sendCheckIn';

const expiration = new Date(Date.now() + 24 * 3_600_000).toISOString();

const findStay = async (): Promise<Stay> => {
  const reply = await CheckInApiService.placeAutoComplete({ input: 'Oslo' });
  return { placeId: String(reply?.data?.[0]?.id), expiration, address: 'Oslo' };
};

const checkIn = async (app: App) => app.dispatch(sendCheckIn(await findStay()));

const told = ({ getState }: App) => getState().modalReducer.uiModalConfig;

it.each([
  ['beside the date', 'SelectCheckOutDate', {}],
  ['wherever the person is by then', 'AlertList', { title: 'Not sent', description2: 'Check In: Oslo' }],
])('a refused check-in is told %s', async (_case, screen, dialog) => {
  const app = await startApp();
  screenTracking.setCurrentScreenName(screen, null);
  await app.reply({ method: 'POST', path: '/checkin/enable/place', status: 400 });
  expect(await checkIn(app)).toBe('refused');
  expect(told(app)).toMatchObject(dialog);
  expect(Object.keys(told(app)).length > 0).toBe(screen === 'AlertList');
});

/** The phone as an application has left it that was closed over its last press. */
const restart = async (app: App): Promise<void> => {
  const [sent] = app.getState().sentReducer.mine;
  toasts.current.set(undefined);
  app.dispatch(setSent([]));
  phone.storage.set('SENT', JSON.stringify([{ ...sent, fate: 'underWay', isOwed: undefined }]));
  await app.dispatch(restoreSent());
  await app.dispatch(resumeSent());
};

it.each([
  ['has arrived', { isDone: true, drop: true }, 'Checked In!', undefined],
  ['has not', { drop: true }, undefined, 'Not confirmed'],
])('finds out after a restart that a check-in %s', async (_case, reply, toast, title) => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/checkin/enable/place', ...reply });
  await checkIn(app);
  await restart(app);
  expect([toasts.current.get()?.text1, told(app).title]).toEqual([toast, title]);
});

it('finds a check-in that arrives only after the restart, without a press', async () => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/checkin/enable/place', drop: true });
  await checkIn(app);
  await restart(app);
  expect(told(app).title).toBe('Not confirmed');
  await app.dispatch(arriveLate(await findStay()));
  await app.dispatch(resumeSent(mayJustArrive));
  expect([toasts.current.get()?.text1, told(app).title]).toEqual(['Checked In!', undefined]);
});

it('says that the person has checked out, also after a restart', async () => {
  const app = await startApp();
  await checkIn(app);
  await app.dispatch(sendCheckOut());
  expect(toasts.current.get()?.text1).toBe('Checked Out!');
  await checkIn(app);
  await app.reply({ method: 'GET', path: '/checkin/disable', isDone: true, drop: true });
  await app.dispatch(sendCheckOut());
  await restart(app);
  expect(toasts.current.get()?.text1).toBe('Checked Out!');
});
