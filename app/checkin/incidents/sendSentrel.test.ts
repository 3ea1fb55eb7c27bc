import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { hideModal } from '../../components/dialogs/showModal';
import { toasts } from '../../components/toast/toasts';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { ports } from '../../core/ports';
import { files } from '../../platform/storage/files';
import { SentrelHistoryApiService } from '../api/SentrelApiService';
import { sendWaitingPhotos } from './sendPhotos';
import { sendSentrel } from './sendSentrel';

const detail = {
  title: 'Smoke in the hall',
  details: 'Third floor',
  sentrelAddress: [10.7389, 59.9133] as [number, number],
  sentrelAddressInfo: 'Gate 4, Oslo',
};
const photo = (name: string) => ({
  uri: `/${name}.jpg`,
  width: 4,
  height: 3,
  mimeType: 'image/jpeg' as const,
});

const send = (app: App, photos: ReturnType<typeof photo>[] = []): Promise<number | undefined> =>
  app.dispatch(sendSentrel({ detail, photos, retry: () => void send(app, photos) }));

const countSent = async (): Promise<number | undefined> => {
  const reply = await SentrelHistoryApiService.getIncidentHistories(50);
  return reply?.data?.result?.items?.filter(({ title }) => title === detail.title).length;
};

const dialogOf = (app: App) => {
  const { shouldUIModalBeShown, uiModalConfig } = app.getState().modalReducer;
  return shouldUIModalBeShown ? uiModalConfig : undefined;
};

const until = async (isTrue: () => boolean): Promise<void> => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
};

it.each([
  ['no reply', { drop: true }, 'Not confirmed'],
  ['an answer that gets lost', { isLost: true }, 'Not confirmed'],
  ['420', { status: 420 }, 'Not confirmed'],
  ['500', { status: 500 }, 'Not confirmed'],
  ['401', { status: 401 }, 'Not sent'],
])('tells of %s, and makes one incident when it is tried again', async (_name, reply, title) => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', ...reply });
  expect(await send(app)).toBeUndefined();
  expect(dialogOf(app)).toMatchObject({ title, description2: detail.title });
  expect(app.getState().loginReducer.isLoggedIn).toBe(true);
  expect(await send(app)).toEqual(expect.any(Number));
  expect(await countSent()).toBe(1);
});

it('asks at the next start about a report that was on its way, and makes no second one of it', async () => {
  const app = await startApp();
  const key = 'UNCONFIRMED_REPORT';
  await app.reply({ method: 'POST', path: '/api/sentrels', isLost: true });
  const sending = send(app);
  await until(() => phone.storage.has(key));
  const kept = phone.storage.get(key) ?? '';
  await sending;
  app.dispatch(hideModal());
  phone.storage.set(key, kept);
  await ports.resumeReports();
  expect(dialogOf(app)).toMatchObject({ title: 'Not confirmed', description2: detail.title });
  dialogOf(app)?.listButtons?.[0]?.onPressButton?.();
  await until(() => toasts.current.get()?.type === 'success');
  expect([await countSent(), phone.storage.has(key)]).toEqual([1, false]);
});

it('sends once, however often it is asked while the answer is on its way', async () => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/api/sentrels', delayMs: 200 });
  const [first, second] = await Promise.all([send(app), send(app)]);
  expect([first, second]).toEqual([expect.any(Number), undefined]);
  expect(await countSent()).toBe(1);
});

it.each([
  [
    'the next network',
    (app: App) => {
      phone.setNetwork(false);
      app.dispatch(hideModal());
      phone.setNetwork(true);
    },
  ],
  ['the message to be put away', (app: App) => dialogOf(app)?.listButtons?.at(-1)?.onPressButton?.()],
  [
    'the person to come back',
    (app: App) => {
      app.dispatch(hideModal());
      appStateManager.subscribe();
      phone.setAppState('active');
    },
  ],
])('sends the photos in their order; one that fails is told, and waits for %s', async (_case, goOn) => {
  const app = await startApp();
  const uploaded: string[] = [];
  let refused = '/b.jpg';
  jest.spyOn(files, 'exists').mockResolvedValue(true);
  jest.spyOn(files, 'upload').mockImplementation(async ({ url, path, headers }) => {
    if (path === refused) throw new Error('No network');
    expect(headers.Authorization).toMatch(/^Bearer ./);
    uploaded.push(`${url.split('/').at(-1)} ${path}`);
  });
  await send(app, [photo('a'), photo('b'), photo('c')]);
  await until(() => dialogOf(app) !== undefined);
  expect(uploaded).toEqual(['0 /a.jpg', '2 /c.jpg']);
  expect(dialogOf(app)).toMatchObject({ description2: 'Photos 2/3: Smoke in the hall' });

  expect(dialogOf(app)?.description).toMatch('wait on this phone');
  refused = '';
  goOn(app);
  await until(() => uploaded.length > 2);
  await sendWaitingPhotos();
  expect(uploaded).toEqual(['0 /a.jpg', '2 /c.jpg', '1 /b.jpg']);
  expect(toasts.current.get()).toMatchObject({ type: 'success', text1: 'Photos sent' });
});
