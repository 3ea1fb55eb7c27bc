import { waitFor } from '@testing-library/react-native';

import { openSent } from '../../../test/openSent';
import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { logout } from '../../auth/shared/logout';
import { toasts } from '../../components/toast/toasts';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { restoreSent } from '../../core/sent/keepSent';
import { resumeSent } from '../../core/sent/resumeSent';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { askStatus } from './askStatus';
import { hasAnsweredSince } from './lastWord';
import { getContactsSuccess, setPanicStatus } from './panicAlertsRIReducer';
import { senRIResponse } from './senRIResponse';

const [safe, notSafe] = [1, 2];
const myself = ['PUT', '/users/_myself'] as const;
const toContact = (phone: string) => ['POST', `/emergencies/${encodeURIComponent(phone)}`] as const;
const [near, far] = ['112', '+44 20 7946'] as const;

type Order = readonly [request: readonly [method: string, path: string], status?: number];

/** Ann with two emergency contacts. Without a status the service breaks off. */
const start = async (orders: readonly Order[]) => {
  const app = await startApp();
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  app.dispatch(getContactsSuccess([{ phone: near }, { name: 'Maria Lee', phone: far }]));
  for (const [[method, path], status] of orders) await app.reply({ method, path, status, drop: !status });
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  return {
    ...app,
    isPanic: () => app.getState().panicAlertsRIReducer.isPanic,
    unsent: () => [dialog().title, dialog().description2],
    press: (place: number) => dialog().listButtons?.[place]?.onPressButton?.(),
  };
};

it('tells which steps of a panic have failed, and repeats these alone', async () => {
  const app = await start([[myself, 200], [toContact(near), 200], [toContact(far)]]);
  await app.dispatch(senRIResponse(notSafe));
  const lines = `✓ NOT SAFE, NEED ASSISTANCE\n✓ ${near}\n? Maria Lee`;
  await waitFor(() => expect(app.unsent()).toEqual(['Not confirmed', lines]));
  expect(app.isPanic()).toBe(true);

  await app.reply({ method: 'POST', path: toContact(far)[1], status: 403 });
  app.press(0);
  await waitFor(() => expect(app.unsent()).toEqual(['Not sent', lines.replace('?', '✗')]));
  expect(await app.requests('/emergencies/')).toHaveLength(3);
});

it.each([200, 201, 204])('takes an answer with %s for taken', async (status) => {
  const app = await start([
    [myself, status],
    [toContact(near), status],
    [toContact(far), status],
    [myself, status],
  ]);
  await app.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(toasts.current.get()?.text1).toBe('Emergency SOS Active'));
  await app.dispatch(senRIResponse(safe));
  await waitFor(() => expect(app.isPanic()).toBe(false));
  expect(app.unsent()[0]).toBeUndefined();
});

it.each([204, 404])('has told everybody when the service knows of no contacts (%s)', async (status) => {
  const app = await startApp();
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await app.reply({ method: 'PUT', path: myself[1], status: 200 });
  await app.reply({ method: 'GET', path: '/contacts', status, times: 9 });
  await app.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(toasts.current.get()?.text1).toBe('Emergency SOS Active'));
});

it('reports no success of a panic that failed, when there is no contact to tell', async () => {
  const app = await start([[myself, 403]]);
  app.dispatch(getContactsSuccess([]));
  await app.reply({ method: 'GET', path: '/beacon/1/contacts', status: 200, body: [] });
  const before = Date.now() - 1;
  await app.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(app.unsent()[0]).toBe('Not sent'));
  expect([toasts.current.get(), hasAnsweredSince(app.getState(), before)]).toEqual([undefined, false]);

  await app.reply({ method: 'PUT', path: myself[1], status: 200 });
  app.press(0);
  await waitFor(() => expect(toasts.current.get()?.text1).toBe('Emergency SOS Active'));
  expect(hasAnsweredSince(app.getState(), before)).toBe(true);
});

it.each([10, -10])(
  'knows which question is answered on a phone whose clock is %i minutes off',
  async (off) => {
    const { now } = Date;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + off * Time.minute);
    const app = await start([[myself, 200]]);
    const { arrival } = await app.dispatch(senRIResponse(safe));
    await arrival;
    const questions = [now() - Time.minute, now() + Time.minute];
    expect(questions.map((askedAt) => hasAnsweredSince(app.getState(), askedAt))).toEqual([true, false]);
    jest.restoreAllMocks();
  },
);

it('asks about a panic that was cut off, and tells nobody twice', async () => {
  const first = await start([
    [toContact(near), 200],
    [toContact(far), 200],
  ]);
  await first.reply({ method: 'PUT', path: myself[1], delayMs: 60_000 });
  void first.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(phone.secrets.get('SENT')).toContain('"Maria Lee","fate":"taken"'));
  const stored = String(phone.secrets.get('SENT'));

  const app = await start([[myself, 200]]);
  phone.secrets.set('SENT', stored);
  await app.dispatch(restoreSent());
  app.dispatch(openSent(app.getState().sentReducer.accountId));
  expect(app.unsent()).toEqual(['Not confirmed', `? NOT SAFE, NEED ASSISTANCE\n✓ ${near}\n✓ Maria Lee`]);
  app.press(0);
  await waitFor(() => expect(app.isPanic()).toBe(true));
  expect(await app.requests('/emergencies/')).toEqual([]);
});

it('tells at once what has arrived at another try, also after the application was closed over it', async () => {
  const first = await start([
    [myself, 503],
    [toContact(near), 503],
    [toContact(far), 503],
  ]);
  await first.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(first.unsent()[0]).toBe('Not sent'));
  await first.reply({ method: 'PUT', path: myself[1], status: 200 });
  await first.reply({ method: 'POST', path: toContact(near)[1], status: 200 });
  await first.reply({ method: 'POST', path: toContact(far)[1], delayMs: 60_000 });
  void first.dispatch(resumeSent());
  const lines = `✓ NOT SAFE, NEED ASSISTANCE\n✓ ${near}\n✗ Maria Lee`;
  await waitFor(() => expect(first.unsent()[1]).toBe(lines));
  const stored = String(phone.secrets.get('SENT'));

  const app = await start([[myself, 200]]);
  phone.secrets.set('SENT', stored);
  await app.dispatch(restoreSent());
  app.dispatch(openSent(app.getState().sentReducer.accountId));
  expect(app.unsent()).toEqual(['Not confirmed', lines.replace('✗', '?')]);
  void app.dispatch(resumeSent());
  await waitFor(() =>
    expect(app.getState().sentReducer.mine.find(({ kind }) => kind === 'panic')?.next).toBeUndefined(),
  );
  expect(app.unsent()[0]).toBe('Not confirmed');
  expect(await app.requests('/emergencies/')).toEqual([]);
});

it('tells no contact of a panic that was ended elsewhere before the phone could', async () => {
  const app = await start([
    [myself, 200],
    [toContact(near), 503],
    [toContact(far), 200],
  ]);
  const { arrival } = await app.dispatch(senRIResponse(notSafe));
  await arrival;
  await app.reply({ method: 'GET', path: myself[1], body: { panicked: 0, checkin_requested: 0 } });
  passTime(Time.minute);
  await app.dispatch(resumeSent());
  expect(await app.requests('/emergencies/')).toHaveLength(2);
  expect(app.unsent()[0]).toBe('Emergency SOS: Ended');
});

it('offers no other try for the contacts of a panic that was ended elsewhere', async () => {
  const app = await start([[myself, 200], [toContact(near), 200], [toContact(far)]]);
  await app.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(app.unsent()[0]).toBe('Not confirmed'));
  await app.reply({ method: 'GET', path: myself[1], body: { panicked: 0, checkin_requested: 0 } });
  await app.dispatch(askStatus());
  expect(app.unsent()[0]).toBe('Emergency SOS: Ended');
});

it('tells no contact of a panic that has ended before the contacts were loaded', async () => {
  const app = await startApp();
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await app.reply({ method: 'PUT', path: myself[1], status: 200, times: 2 });
  await app.reply({ method: 'GET', path: '/contacts', body: [{ phone: near }], delayMs: 1000 });
  const { arrival } = await app.dispatch(senRIResponse(notSafe));
  await waitFor(async () => expect(await app.requests('PUT /beacon/1/users/_myself')).toHaveLength(1));
  await app.dispatch(senRIResponse(safe));
  await arrival;
  expect(await app.requests('/emergencies/')).toEqual([]);
});

it('lets nobody wait longer than a second for a position before the call', async () => {
  const app = await start([[myself, 200]]);
  phone.isSearching = true;
  const before = Date.now();
  await app.dispatch(senRIResponse(notSafe));
  expect(Date.now() - before).toBeLessThan(3000);
});

it('keeps the panic while the service refuses "I am safe"', async () => {
  const app = await start([[myself, 403]]);
  app.dispatch(setPanicStatus(true));
  await app.dispatch(senRIResponse(safe));
  await waitFor(() => expect(app.unsent()).toEqual(['Not sent', 'I AM SAFE']));
  expect(toasts.current.get()).toBeUndefined();
  expect(app.isPanic()).toBe(true);

  await app.reply({ method: 'PUT', path: myself[1], status: 200 });
  app.press(0);
  await waitFor(() => expect(app.isPanic()).toBe(false));
  await waitFor(() => expect(toasts.current.get()?.text1).toBe('Emergency SOS: Ended'));
  expect(await app.requests('/emergencies/')).toEqual([]);
});

it.each([
  ['a panic', notSafe, { panicked: 1, checkin_requested: 0 }, true],
  ['its end', safe, { panicked: 0, checkin_requested: 0 }, false],
])(
  'learns from the service that %s has arrived whose answer was lost',
  async (_case, answer, status, isPanic) => {
    const app = await start([[myself], [toContact(near), 200]]);
    app.dispatch(getContactsSuccess([{ phone: near }]));
    app.dispatch(setPanicStatus(!isPanic));
    await app.dispatch(senRIResponse(answer));
    await waitFor(() => expect(app.unsent()[0]).toBe('Not confirmed'));
    const read = { method: 'GET', path: myself[1] };
    await app.reply({ ...read, body: { panicked: isPanic ? 0 : 1, checkin_requested: 1 } });
    await app.reply({ method: 'PUT', path: myself[1], drop: true });
    await app.dispatch(resumeSent());
    expect([app.isPanic(), app.unsent()[0]]).toEqual([!isPanic, 'Not confirmed']);
    await app.reply({ ...read, body: status });
    await app.dispatch(resumeSent());
    expect([app.isPanic(), app.unsent()[0]]).toEqual([isPanic, undefined]);
  },
);

it('keeps a panic that an older "I am safe" has ended on its slow way', async () => {
  const app = await startApp({ brand: 'farovia' });
  await app.dispatch(getProfileRI());
  const [method, path] = myself;
  const declared = () => app.requests(`${method} /beacon/1${path}`);
  const isPanicking = async () => (await app.accounts())['c-51']?.isPanicking;
  await app.reply({ method, path, delayMs: 3000, isDone: true });
  const { arrival } = await app.dispatch(senRIResponse(safe));
  await waitFor(async () => expect(await declared()).toHaveLength(1));
  const panic = await app.dispatch(senRIResponse(notSafe));
  expect([await panic.arrival, await isPanicking()]).toEqual(['taken', true]);
  await arrival;
  await waitFor(async () => expect(await declared()).toHaveLength(3));
  await waitFor(async () => expect(await isPanicking()).toBe(true));
  expect(app.getState().panicAlertsRIReducer.isPanic).toBe(true);
  expect(await app.requests('/emergencies/')).toHaveLength(1);
  // Help is still on its way.
  expect(app.getState().modalReducer.uiModals).toEqual([]);
});

it('lets no older "I am safe" answer what the organisation has asked since', async () => {
  const app = await startApp({ brand: 'farovia' });
  await app.dispatch(getProfileRI());
  const [method, path] = myself;
  const said = () => app.requests(`${method} /beacon/1${path}`);
  await app.reply({ method, path, status: 500 });
  await (
    await app.dispatch(senRIResponse(safe))
  ).arrival;
  const now = Date.now.bind(Date);
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 20 * Time.minute);
  await app.send({ source: 'riskIntelligence', workspace: 'farovia', title: 'Aftershock', message: 'Safe?' });
  await app.dispatch(resumeSent());
  expect(await said()).toHaveLength(1);
  const { title, listButtons } = app.getState().modalReducer.uiModalConfig;
  expect(title).toBe('Not confirmed');
  listButtons?.[0]?.onPressButton?.();
  await waitFor(async () => expect(await said()).toHaveLength(2));
});

it('goes on saying that "I am safe" waits for a sign-in', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  await authorizationManager.removeToken('RIVO_TOKEN');
  await authorizationManager.removeToken(StorageKeys.JWT);
  await (
    await app.dispatch(senRIResponse(safe))
  ).arrival;
  const words = () => app.getState().modalReducer.uiModalConfig.description;
  const told = words();
  expect(told).toContain('until you sign in again');
  passTime(Time.minute);
  await app.dispatch(resumeSent());
  expect(words()).toBe(told);
});

it('lets no late look at "I am safe" end the panic after it', async () => {
  const app = await start([[myself]]);
  app.dispatch(getContactsSuccess([]));
  await app.dispatch(senRIResponse(safe));
  await waitFor(() => expect(app.unsent()[0]).toBe('Not confirmed'));
  const body = { panicked: 0, checkin_requested: 0 };
  await app.reply({ method: 'GET', path: myself[1], body, delayMs: 2500 });
  await app.reply({ method: 'PUT', path: myself[1], status: 200, times: 9 });
  const looking = app.dispatch(resumeSent());
  await (
    await app.dispatch(senRIResponse(notSafe))
  ).arrival;
  await looking;
  expect(app.isPanic()).toBe(true);
});

it('knows after the next sign-in that a panic has arrived over which the session has ended', async () => {
  const app = await start([
    [myself, 200],
    [toContact(near), 200],
  ]);
  await app.reply({ method: 'POST', path: toContact(far)[1], status: 200, delayMs: 1000 });
  const { accountId } = app.getState().sentReducer;
  const { arrival } = await app.dispatch(senRIResponse(notSafe));
  await waitFor(() => expect(app.isPanic()).toBe(true));
  await app.dispatch(logout({ hasExpired: true }));
  await arrival;
  app.dispatch(openSent(accountId));
  expect(app.getState().sentReducer.mine.at(-1)?.parts?.[0]?.fate).toBe('taken');
});

it.each([
  ['late', {}],
  ['late, without an answer', { drop: true }],
])('ends a panic that reaches the service %s, after "I am safe"', async (_case, fault) => {
  const app = await startApp({ brand: 'farovia' });
  await app.dispatch(getProfileRI());
  const [method, path] = myself;
  const isPanicking = async () => (await app.accounts())['c-51']?.isPanicking;
  await app.reply({ method, path, delayMs: 3000, isDone: true, ...fault });
  const panic = await app.dispatch(senRIResponse(notSafe));
  await waitFor(async () => expect(await app.requests(`${method} /beacon/1${path}`)).toHaveLength(1));
  expect(await (await app.dispatch(senRIResponse(safe))).arrival).toBe('taken');
  await panic.arrival;
  const saidAt = app.getState().sentReducer.mine.findLast(({ kind }) => kind === 'safe')?.sentAt;
  await app.dispatch(resumeSent());
  await waitFor(async () => expect(await isPanicking()).toBe(false));
  expect(app.getState().panicAlertsRIReducer.isPanic).toBe(false);
  // It answers no question that was asked since.
  expect(app.getState().sentReducer.mine.at(-1)).toMatchObject({ kind: 'safe', sentAt: saidAt });
});
