import { renderHook } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';

import { createTestClient } from '../../../services/testClient';
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { enterAccount, switchAccount } from '../../auth/shared/enterAccount';
import { logout } from '../../auth/shared/logout';
import type { LoginAccount } from '../../auth/types';
import { files } from '../../platform/storage/files';
import { takeOver } from '../../platform/storage/openFolder';
import type { SentrelDraft } from '../types';
import { findDraft, useKeptDraft } from './keptDraft';

const key = 'INCIDENT_DRAFT';
const detail: SentrelDraft = {
  id: '1',
  title: 'Smoke',
  sentrelAddress: [10, 59],
  sentrelAddressInfo: 'Oslo',
};

beforeEach(() => files.close());

const begin = ({ getState }: App, photos: object[] = []): void => {
  const { accountId } = getState().sentReducer;
  phone.secrets.set(key, JSON.stringify({ accountId, keptAt: Date.now(), detail, photos }));
};

const signIn = async (app: App, address: string) =>
  (await createTestClient(app.port).signIn({ address })) as unknown as LoginAccount[];

const pickPhoto = async (): Promise<string> => {
  const picked = new File(Paths.cache, 'smoke.jpg');
  picked.write('smoke');
  const uri = await takeOver(picked.uri);
  await files.keep('draft', [uri]);
  return uri;
};

it('keeps a half-written report for its writer, until somebody else signs in', async () => {
  const app = await startApp({ person: 'kim' });
  const { accountId } = app.getState().sentReducer;
  begin(app, [{ uri: await pickPhoto() }]);
  expect(await findDraft()).toMatchObject({ detail });

  const accounts = await signIn(app, 'kim@globex.test');
  phone.secrets.set('account_list', JSON.stringify(accounts));
  const [other, own] = [false, true].map((isOwn) =>
    accounts.find(({ profile }) => (profile.id === accountId) === isOwn),
  );
  await app.dispatch(switchAccount(other as LoginAccount));
  expect(await findDraft()).toBeUndefined();
  const another = { detail: { ...detail, id: '2', title: 'Noise' }, photos: [], isAddingPhoto: false };
  renderHook(() => useKeptDraft(another, true));
  expect(await findDraft()).toMatchObject({ detail: another.detail });
  await app.dispatch(switchAccount(own as LoginAccount));
  expect(await findDraft()).toMatchObject({ detail, photos: [{}] });

  phone.secrets.delete('account_list');
  const [ann] = await signIn(app, 'ann@acme.test');
  await app.dispatch(enterAccount(ann as LoginAccount));
  expect(phone.secrets.has(key)).toBe(false);
});

it('has its photos again after a sign-out, which leaves none that can be looked at', async () => {
  const app = await startApp();
  const uri = await pickPhoto();
  begin(app, [{ uri }]);
  await app.dispatch(logout());
  expect(new File(uri).exists).toBe(false);

  const [ann] = await signIn(app, 'ann@acme.test');
  await app.dispatch(enterAccount(ann as LoginAccount));
  const [photo] = (await findDraft())?.photos ?? [];
  expect(await new File(String(photo?.uri)).text()).toBe('smoke');
});
