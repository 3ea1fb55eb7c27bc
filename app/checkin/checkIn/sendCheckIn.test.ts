import { waitFor } from '@testing-library/react-native';

import { createTestClient } from '../../../services/testClient';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { enterAccount } from '../../auth/shared/enterAccount';
import type { LoginAccount } from '../../auth/types';
import { toasts } from '../../components/toast/toasts';
import { screenTracking } from '../../core/navigation/screenTracking';
import { dataOf } from '../../core/network/judgeReply';
import { CheckInApiService } from '../../core/places/CheckInApiService';
import { restoreSent } from '../../core/sent/keepSent';
import { resumeSent } from '../../core/sent/resumeSent';
import { setSent } from '../../core/sent/sentReducer';
import { checkIn as arriveLate } from '../shared/checkInActions';
import type { Stay } from '../types';
import { sendCheckIn, sendCheckOut } from './sendCheckIn';

const expiration = new Date(Date.now() + 24 * 3_600_000).toISOString();

const findStay = async (): Promise<Stay> => {
  const places = dataOf(await CheckInApiService.placeAutoComplete({ input: 'Oslo' }));
  return { placeId: String(places?.[0]?.id), expiration, address: 'Oslo' };
};

const checkIn = async (app: App) => app.dispatch(sendCheckIn(await findStay()));

const told = ({ getState }: App) => getState().modalReducer.uiModalConfig;

it.each([
  ['of the day, beside it', 400, 'SelectCheckOutDate', undefined, undefined],
  ['of the day, wherever the person is by then', 400, 'AlertList', 'The selected date', 'OK'],
  ['of the person', 403, 'SelectCheckOutDate', undefined, 'TRY AGAIN'],
  ['of a service that is busy', 503, 'SelectCheckOutDate', undefined, 'TRY AGAIN'],
])('tells a refusal %s', async (_case, status, screen, reason, button) => {
  const app = await startApp();
  screenTracking.setCurrentScreenName(screen, null);
  await app.reply({ method: 'POST', path: '/checkin/enable/place', status });
  expect(await checkIn(app)).toBe(button === undefined);
  const { description, listButtons = [] } = told(app);
  expect(listButtons[0]?.text).toBe(button);
  expect(description?.startsWith('The selected date')).toBe(button && reason !== undefined);
});

it.each([201, 204])('is checked in and out when the service answers %s', async (status) => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/checkin/enable/place', isDone: true, status });
  await checkIn(app);
  expect([toasts.current.get()?.text1, told(app)]).toEqual(['Checked In!', {}]);
  await app.reply({ method: 'GET', path: '/checkin/disable', isDone: true, status });
  await app.dispatch(sendCheckOut());
  expect([toasts.current.get()?.text1, told(app)]).toEqual(['Checked Out!', {}]);
});

it('goes out after the next sign-in when the session has ended over it', async () => {
  const app = await startApp();
  const stay = await findStay();
  await app.expire();
  await app.dispatch(sendCheckIn(stay));
  expect([app.getState().loginReducer.isLoggedIn, told(app).title]).toEqual([false, undefined]);
  const [ann] = await createTestClient(app.port).signIn({ address: 'ann@acme.test' });
  await app.dispatch(enterAccount(ann as unknown as LoginAccount));
  await waitFor(() => expect(toasts.current.get()?.text1).toBe('Checked In!'));
});

/** The phone as an application has left it that was closed over its last press. */
const restart = async (app: App): Promise<void> => {
  const [sent] = app.getState().sentReducer.mine;
  toasts.current.set(undefined);
  app.dispatch(setSent([]));
  phone.secrets.set('SENT', JSON.stringify([{ ...sent, fate: 'underWay', next: 'ask' }]));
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
  await app.dispatch(resumeSent());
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
