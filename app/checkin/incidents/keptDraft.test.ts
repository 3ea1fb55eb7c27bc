import { createTestClient } from '../../../services/testClient';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { enterAccount, switchAccount } from '../../auth/shared/storeLoginData';
import type { LoginAccount } from '../../auth/types';
import { findDraft } from './keptDraft';

const key = 'INCIDENT_DRAFT';
const detail = { id: '1', title: 'Smoke', sentrelAddress: [10, 59], sentrelAddressInfo: 'Oslo' };

it('keeps a half-written report for its writer, until somebody else signs in', async () => {
  const app = await startApp({ person: 'kim' });
  const signIn = async (address: string) =>
    (await createTestClient(app.port).signIn({ address })) as unknown as LoginAccount[];
  const { accountId } = app.getState().sentReducer;
  phone.storage.set(key, JSON.stringify({ accountId, keptAt: Date.now(), detail, photos: [] }));
  expect(await findDraft()).toMatchObject({ detail });

  const accounts = await signIn('kim@globex.test');
  phone.secrets.set('account_list', JSON.stringify(accounts));
  const [other, own] = [false, true].map((isOwn) =>
    accounts.find(({ profile }) => (profile.id === accountId) === isOwn),
  );
  await app.dispatch(switchAccount(other as LoginAccount));
  expect(await findDraft()).toBeUndefined();
  await app.dispatch(switchAccount(own as LoginAccount));
  expect(await findDraft()).toMatchObject({ detail });

  phone.secrets.delete('account_list');
  const [ann] = await signIn('ann@acme.test');
  await app.dispatch(enterAccount(ann as LoginAccount, 'RECIPIENT'));
  expect(phone.storage.has(key)).toBe(false);
});
