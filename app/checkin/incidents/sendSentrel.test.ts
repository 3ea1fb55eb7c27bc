import { createTestClient } from '../../../services/testClient';
import { openSent } from '../../../test/openSent';
import { phone } from '../../../test/phone';
import { smokeReport as detail } from '../../../test/smokeReport';
import { type App, startApp } from '../../../test/startApp';
import { enterAccount } from '../../auth/shared/enterAccount';
import type { LoginAccount } from '../../auth/types';
import { toasts } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOf } from '../../core/network/judgeReply';
import { restoreSent } from '../../core/sent/keepSent';
import { followSent, resumeSent } from '../../core/sent/resumeSent';
import { setSent } from '../../core/sent/sentReducer';
import { logoutSuccess } from '../../core/session/sessionReducer';
import { files } from '../../platform/storage/files';
import { SentrelHistoryApiService } from '../api/SentrelApiService';
import { sendSentrel } from './sendSentrel';

const photo = (name: string) => ({
  uri: `/${name}.jpg`,
  width: 4,
  height: 3,
  mimeType: 'image/jpeg' as const,
});

const send = (app: App, ...names: string[]) =>
  app.dispatch(sendSentrel({ detail, photos: names.map(photo) }));

const countSent = async (): Promise<number | undefined> => {
  const reports = dataOf(await SentrelHistoryApiService.getIncidentHistories(50));
  return reports?.filter(({ title }) => title === detail.title).length;
};

const told = ({ getState }: App) => getState().modalReducer.uiModalConfig;
const press = (app: App, place: number) => told(app).listButtons?.at(place)?.onPressButton?.();

const until = async (isTrue: () => boolean): Promise<void> => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
};

/** What the service has taken of the photos, in this order. The phone has lost those that are gone. */
const watchUploads = () => {
  const photos = {
    closed: [] as string[],
    tries: 0,
    uploaded: [] as string[],
    refused: '',
    gone: '',
    answer: { status: 200, data: '' },
  };
  jest.spyOn(files, 'keep').mockResolvedValue();
  jest.spyOn(files, 'close').mockImplementation(async (paths = []) => void photos.closed.push(...paths));
  jest
    .spyOn(files, 'find')
    .mockImplementation((path) => Promise.resolve(path === photos.gone ? undefined : path));
  jest.spyOn(files, 'upload').mockImplementation(async ({ url, path, headers }) => {
    photos.tries += 1;
    if (path === photos.refused) throw new Error('No network');
    if (photos.answer.status !== 200 || photos.answer.data) return photos.answer;
    expect(headers.Authorization).toMatch(/^Bearer ./);
    photos.uploaded.push(`${url.split('/').at(-1)} ${path}`);
    return { status: 200, data: '' };
  });
  return photos;
};

it.each([
  ['no reply', { drop: true }, 'Not confirmed'],
  ['an answer that gets lost', { isDone: true, drop: true }, 'Not confirmed'],
  ['500', { status: 500 }, 'Not confirmed'],
  ['403', { status: 403 }, 'Not sent'],
])('tells of %s, and makes one incident when it is tried again', async (_name, reply, title) => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', ...reply });
  expect(await send(app)).not.toBe('taken');
  expect(told(app)).toMatchObject({ title, description2: detail.title });
  expect(app.getState().loginReducer.isLoggedIn).toBe(true);
  expect(await send(app)).toBe('taken');
  expect([await countSent(), told(app)]).toEqual([1, {}]);
});

it.each([{ status: 201 }, { status: 204 }, { body: {} }])(
  'has sent a report that is answered %j',
  async (reply) => {
    const app = await startApp();
    await app.reply({ method: 'POST', path: '/api/sentrels', isDone: true, ...reply });
    expect(await send(app)).toBe('taken');
    expect([await countSent(), told(app)]).toEqual([1, {}]);
  },
);

it('finds an earlier try also when the service writes its times without a zone', async () => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', isDone: true, drop: true });
  await send(app);
  const items = dataOf(await SentrelHistoryApiService.getIncidentHistories(50))?.map((report) => ({
    ...report,
    createdTime: report.createdTime?.replace('Z', ''),
  }));
  await app.reply({ method: 'POST', path: '/getMySentrels', body: { result: { items } } });
  expect(await send(app)).toBe('taken');
  expect(await countSent()).toBe(1);
});

it('leads to the sign-in when the session has ended, and sends the report after it', async () => {
  const app = await startApp();
  await app.expire();
  await send(app);
  expect([app.getState().loginReducer.isLoggedIn, told(app).title]).toEqual([false, undefined]);
  const [ann] = await createTestClient(app.port).signIn({ address: 'ann@acme.test' });
  await app.dispatch(enterAccount(ann as unknown as LoginAccount));
  await until(() => toasts.current.get()?.type === 'success');
  expect([await countSent(), told(app)]).toEqual([1, {}]);
});

it('sends once, however often it is asked while the answer is on its way', async () => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', delayMs: 200 });
  expect(await Promise.all([send(app), send(app)])).toEqual(['taken', 'underWay']);
  expect(await countSent()).toBe(1);
});

it('makes one incident when the person presses while the phone tries it again', async () => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', status: 503 });
  await send(app);
  press(app, -1);
  await app.reply({ method: 'POST', path: '/api/sentrels', delayMs: 300 });
  const resuming = app.dispatch(resumeSent());
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await send(app)).toBe('taken');
  await resuming;
  expect(await countSent()).toBe(1);
});

it.each([
  [
    'has arrived',
    { isDone: true, drop: true },
    0,
    { toast: 'success', title: undefined, photos: ['0 /a.jpg'] },
  ],
  ['has not arrived', { drop: true }, 61_000, { toast: undefined, title: 'Not sent', photos: [] }],
  ['may still arrive', { drop: true }, 1000, { toast: undefined, title: 'Not confirmed', photos: [] }],
])('finds out after a restart that a report %s', async (_case, reply, agoMs, result) => {
  const app = await startApp();
  const photos = watchUploads();
  await app.reply({ method: 'POST', path: '/api/sentrels', ...reply });
  const sending = send(app, 'a');
  await until(() => phone.secrets.has('SENT'));
  const [sent] = JSON.parse(phone.secrets.get('SENT') ?? '') as { sentAt: number; accountId: string }[];
  await sending;
  // The phone as the closed application has left it.
  app.dispatch(logoutSuccess(false, null));
  app.dispatch(setSent([]));
  toasts.current.set(undefined);
  const sentAt = Number(sent?.sentAt) - agoMs;
  phone.secrets.set('SENT', JSON.stringify([{ ...sent, sentAt, leftAt: sentAt }]));
  await app.dispatch(restoreSent());
  app.dispatch(openSent(String(sent?.accountId)));
  await app.dispatch(resumeSent());
  await until(() => photos.uploaded.length === result.photos.length);
  expect([toasts.current.get()?.type, told(app).title, photos.uploaded]).toEqual(Object.values(result));
});

it.each([
  [
    'with the next network',
    (app: App) => {
      press(app, -1);
      phone.setNetwork(false);
      phone.setNetwork(true);
    },
  ],
  ['when the person presses TRY AGAIN', (app: App) => press(app, 0)],
])('sends the photos in their order; one that fails is told, and goes %s', async (_case, goOn) => {
  const app = await startApp();
  const photos = watchUploads();
  followSent();
  photos.refused = '/b.jpg';
  await send(app, 'a', 'b', 'c');
  await until(() => photos.uploaded.length === 2 && told(app).title !== undefined);
  expect(photos.uploaded).toEqual(['0 /a.jpg', '2 /c.jpg']);
  // The phone holds nothing readable of what has arrived.
  expect(photos.closed).toEqual(['/a.jpg', '/c.jpg']);
  expect(told(app)).toMatchObject({ title: 'Not sent', description2: 'Photos 2/3: Smoke in the hall' });
  expect(told(app).description).toMatch('wait on this phone');

  photos.refused = '';
  goOn(app);
  await until(() => photos.uploaded.length > 2);
  expect(photos.uploaded[2]).toBe('1 /b.jpg');
  await until(() => toasts.current.get()?.text1 === 'Photos sent');
  expect(told(app)).toEqual({});
});

it('tells of a photo that the phone has lost, also who has read that it waits', async () => {
  const app = await startApp();
  const photos = watchUploads();
  photos.refused = '/a.jpg';
  await send(app, 'a');
  await until(() => told(app).title !== undefined);
  press(app, -1);
  expect(told(app)).toEqual({});
  await app.dispatch(resumeSent());
  expect(told(app)).toEqual({});
  photos.gone = '/a.jpg';
  await app.dispatch(resumeSent());
  expect(told(app)).toMatchObject({ description: 'File Unavailable', listButtons: [{ text: 'OK' }] });
});

it.each([
  ['refused for good', { status: 413, data: '<html>Too large' }, 1, /^This photo was refused/, ['OK']],
  ['declined', { status: 200, data: '{"success":false}' }, 1, /^This photo was refused/, ['OK']],
  ['answered by a page', { status: 404, data: '<html>Wi-Fi' }, 3, /wait on this phone/, ['TRY AGAIN', 'OK']],
])('tells of a photo that is %s', async (_case, answer, tries, words, buttons) => {
  const app = await startApp();
  const photos = watchUploads();
  Object.assign(photos, { answer });
  await send(app, 'a');
  await until(() => told(app).title !== undefined);
  expect(photos.tries).toBe(tries);
  expect(told(app).description).toMatch(words);
  expect(told(app).listButtons?.map(({ text }) => text)).toEqual(buttons);
});

it('sends no photo with the token of somebody who has signed in over it', async () => {
  const app = await startApp();
  const photos = watchUploads();
  jest.spyOn(files, 'upload').mockImplementation(async () => {
    photos.tries += 1;
    await authorizationManager.changeSession({ access_token: 'another' });
    throw new Error('No network');
  });
  await send(app, 'a');
  const { getState } = app;
  await until(() =>
    getState().sentReducer.all.some(({ kind, fate }) => kind === 'photo' && fate === 'refused'),
  );
  expect(photos.tries).toBe(1);
});

it('leads to the sign-in when a photo finds the session ended, and sends it after that', async () => {
  const app = await startApp();
  const photos = watchUploads();
  photos.answer = { status: 401, data: '' };
  await send(app, 'a');
  await until(() => !app.getState().loginReducer.isLoggedIn);
  photos.answer = { status: 200, data: '' };
  const [ann] = await createTestClient(app.port).signIn({ address: 'ann@acme.test' });
  await app.dispatch(enterAccount(ann as unknown as LoginAccount));
  await until(() => photos.uploaded.length > 0);
  expect([photos.uploaded, told(app).title]).toEqual([['0 /a.jpg'], undefined]);
});
