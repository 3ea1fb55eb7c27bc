import { openSent } from '../../../test/openSent';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { switchAccount } from '../../auth/shared/enterAccount';
import type { LoginAccount } from '../../auth/types';
import { files } from '../../platform/storage/files';
import { authorizationManager } from '../network/authorizationManager';
import type { AppThunk } from '../store/types';
import { forgetSent, markRead, restoreSent } from './keepSent';
import { resumeSent } from './resumeSent';
import { beginRequest, send, sentKinds } from './sent';
import type { Outcome, Sent, SentWork } from './types';

let outcomes: (Outcome<'checkOut'> | Promise<Outcome<'checkOut'>>)[];
let steps: string[];

/** Each step has the next outcome; without one it never ends. */
const take =
  (name: string) =>
  ({ id, what }: Sent<'checkOut'>): AppThunk<Promise<Outcome<'checkOut'>>> =>
  async (dispatch) => {
    steps.push(`${name} ${what}`);
    if (name === 'send') await dispatch(beginRequest(id));
    return outcomes.shift() ?? new Promise(() => undefined);
  };

const work: SentWork<'checkOut'> = { send: take('send'), ask: take('ask about') };

const begin = async () => {
  const app = await startApp();
  outcomes = [];
  steps = [];
  sentKinds.fill({ checkOut: () => Promise.resolve(work) });
  return app;
};

const press = (app: App, what: string, subject?: string) =>
  app.dispatch(send('checkOut', { what, content: null, subject }));
const told = ({ getState }: App) => getState().modalReducer.uiModalConfig;
const pressButton = (app: App, place: number) => told(app).listButtons?.[place]?.onPressButton?.();
const fates = ({ getState }: App) => getState().sentReducer.mine.map(({ what, fate }) => `${what} ${fate}`);
/** What a run has left on the phone. The next one finds it when the test puts it back. */
const takeStored = (): string => {
  const stored = String(phone.secrets.get('SENT'));
  phone.secrets.delete('SENT');
  return stored;
};
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

it('is written down before it goes out, once', async () => {
  const app = await begin();
  void press(app, 'One');
  // The clock looks every second for what is left to send.
  void app.dispatch(resumeSent());
  await settle();
  expect(steps).toEqual(['send One']);
  expect(JSON.parse(phone.secrets.get('SENT') ?? '')).toMatchObject([{ what: 'One', fate: 'underWay' }]);
});

it('tells in one dialog what has not arrived, and sends that again', async () => {
  const app = await begin();
  outcomes = [
    { fate: 'refused' },
    { fate: 'taken' },
    { fate: 'unknown' },
    { fate: 'taken' },
    { fate: 'taken' },
  ];
  for (const what of ['One', 'Two', 'Three']) await press(app, what);
  expect(told(app)).toMatchObject({ title: 'Not sent', description2: '✗ One\n? Three' });
  pressButton(app, 0);
  await settle();
  expect(steps.slice(3)).toEqual(['send One', 'send Three']);
  expect(told(app)).toEqual({});
});

it('asks no more about what was replaced by something newer', async () => {
  const app = await begin();
  outcomes = [{ fate: 'unknown' }];
  await press(app, 'One', 'stay');
  expect(told(app)).toMatchObject({ title: 'Not confirmed', description2: 'One' });
  void press(app, 'Two', 'stay');
  expect(told(app)).toEqual({});
  await settle();
  expect(fates(app)).toEqual(['Two underWay']);
});

it('keeps what has arrived for as long as something older may come after it', async () => {
  const app = await begin();
  outcomes = [{ fate: 'unknown', next: 'ask' }, { fate: 'taken' }, { fate: 'refused', isFinal: true }];
  await press(app, 'One', 'safety');
  await press(app, 'Two', 'safety');
  const kept = () => (JSON.parse(phone.secrets.get('SENT') ?? '[]') as Sent[]).map(({ what }) => what);
  expect(kept()).toEqual(['One', 'Two']);
  await app.dispatch(resumeSent());
  expect(kept()).toEqual([]);
});

it('goes on with what is owed also when the person has read of it', async () => {
  const app = await begin();
  outcomes = [{ fate: 'refused', next: 'send' }, { fate: 'taken' }];
  await press(app, 'One');
  pressButton(app, 1);
  await settle();
  expect(fates(app)).toEqual(['One refused']);
  await app.dispatch(resumeSent());
  expect(steps).toEqual(['send One', 'send One']);
  // Its screen says so now.
  expect(fates(app)).toEqual(['One taken']);
});

it('lets the last press count, also when a look at the one before it ends later', async () => {
  const app = await begin();
  let endLook: (outcome: Outcome<'checkOut'>) => void = () => undefined;
  const look = new Promise<Outcome<'checkOut'>>((resolve) => (endLook = resolve));
  outcomes = [{ fate: 'unknown', next: 'ask' }, look, { fate: 'taken' }];
  await press(app, 'One');
  void app.dispatch(resumeSent());
  pressButton(app, 0);
  await settle();
  endLook({ fate: 'refused' });
  await settle();
  expect([steps, fates(app)]).toEqual([['send One', 'ask about One', 'send One'], ['One taken']]);
});

it('lets nothing go out again that was replaced while the phone looked after it', async () => {
  const app = await begin();
  const ask: SentWork<'checkOut'>['ask'] = (sent) => async (dispatch) => {
    await settle();
    return dispatch(work.send(sent));
  };
  sentKinds.fill({ checkOut: () => Promise.resolve({ ...work, ask }) });
  outcomes = [{ fate: 'unknown', next: 'ask' }, { fate: 'taken' }, { fate: 'taken' }];
  await press(app, 'One', 'safety');
  const looking = app.dispatch(resumeSent());
  await press(app, 'Two', 'safety');
  await looking;
  expect(outcomes).toHaveLength(1);
});

it('looks after what the last run has left, and shows nobody else what it was', async () => {
  const app = await begin();
  void press(app, 'One');
  await settle();
  const stored = takeStored();
  const { accountId } = app.getState().sentReducer;

  Object.assign(app, await begin());
  phone.secrets.set('SENT', stored);
  outcomes = [{ fate: 'unknown' }];
  app.dispatch(openSent('somebody else'));
  await app.dispatch(restoreSent());
  await app.dispatch(resumeSent());
  expect([steps, fates(app)]).toEqual([[], []]);
  app.dispatch(openSent(accountId));
  await app.dispatch(resumeSent());
  expect(steps).toEqual(['ask about One']);
  expect(told(app)).toMatchObject({ title: 'Not confirmed', description2: 'One' });
  await app.dispatch(markRead(app.getState().sentReducer.mine.map(({ id }) => id)));
  expect(phone.secrets.has('SENT')).toBe(false);
});

it('keeps the files of what still has to go out, and takes them off the phone with it', async () => {
  const app = await begin();
  const keep = jest.spyOn(files, 'keep').mockResolvedValue();
  const sendWith = (what: string, paths: string[]) =>
    app.dispatch(send('checkOut', { what, content: null, files: paths }));
  outcomes = [{ fate: 'refused', next: 'send' }, { fate: 'taken' }, { fate: 'taken' }];
  await sendWith('One', ['/a.jpg', '/b.jpg']);
  await sendWith('Two', ['/b.jpg', '/c.jpg']);
  await press(app, 'Three');
  await app.dispatch(forgetSent(({ what }) => what === 'One'));
  expect(keep.mock.calls.map(([, paths]) => paths.join(' '))).toEqual([
    '/a.jpg /b.jpg',
    '/a.jpg /b.jpg /c.jpg',
    '/a.jpg /b.jpg',
    '',
  ]);
});

it('waits for the same person when their session ends over it', async () => {
  const app = await begin();
  void press(app, 'One');
  await settle();
  const { accountId } = app.getState().sentReducer;
  const { accessToken } = authorizationManager;
  const account = (id: string) => ({ access_token: accessToken, profile: { id } }) as unknown as LoginAccount;
  phone.secrets.set('account_list', JSON.stringify([account('another organisation'), account(accountId)]));
  await app.dispatch(switchAccount(account('another organisation')));
  expect(fates(app)).toEqual([]);
  outcomes = [{ fate: 'taken' }];
  await app.dispatch(switchAccount(account(accountId)));
  await settle();
  expect(steps).toEqual(['send One', 'ask about One']);
  expect(fates(app)).toEqual(['One taken']);
});

it('says at once that something urgent was cut off, and finds out later', async () => {
  const app = await begin();
  void app.dispatch(send('checkOut', { what: 'One', content: null, isUrgent: true }));
  await settle();
  const stored = takeStored();
  Object.assign(app, await begin());
  phone.secrets.set('SENT', stored);
  await app.dispatch(restoreSent());
  app.dispatch(openSent(app.getState().sentReducer.accountId));
  expect([steps, told(app).title]).toEqual([[], 'Not confirmed']);
  outcomes = [{ fate: 'taken' }];
  await app.dispatch(resumeSent());
  expect([steps, told(app).title]).toEqual([['ask about One'], undefined]);
});

it('keeps a call for help waiting when it fails before its request', async () => {
  const app = await begin();
  const call = { what: 'One', content: {} };
  sentKinds.fill({ sos: () => Promise.reject(new Error('No code')) });
  await app.dispatch(send('sos', call));
  expect(told(app)).toMatchObject({ title: 'Not sent', description2: 'One' });
  sentKinds.fill({ sos: () => Promise.resolve({ send: () => async () => ({ fate: 'taken' }) }) });
  await app.dispatch(resumeSent());
  expect([fates(app), told(app)]).toEqual([['One taken'], {}]);
});
