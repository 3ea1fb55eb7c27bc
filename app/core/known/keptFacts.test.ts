import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { checkPermissions } from '../../auth/session/checkPermissions';
import { logout } from '../../auth/shared/logout';
import { setSupportNumber } from '../../auth/state/vynReducer';
import { secureStorage } from '../../platform/storage/secureStorage';
import { joinFeatures } from '../../start/joinFeatures';
import { keptFacts } from './keptFacts';

const supportNumber = async (accountId: string) => {
  const next = joinFeatures();
  await keptFacts.restore(accountId);
  return next.getState().vynReducer.supportNumber;
};

it('has the number for help at the next start, for its person alone', async () => {
  const app = await startApp({ brand: 'farovia' });
  const { accountId } = app.getState().sentReducer;
  app.dispatch(setSupportNumber('+1 555 0100'));
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('0100'));
  // Nobody knows it any more: the phone does.
  app.dispatch(setSupportNumber(''));
  expect(await supportNumber(accountId)).toBe('+1 555 0100');
  expect(await supportNumber('somebody else')).toBe('');
});

it('knows at the next start what the person may do, before any service has said so', async () => {
  const app = await startApp({ brand: 'farovia' });
  await checkPermissions();
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('isSOSOn'));
  const { accountId } = app.getState().sentReducer;
  const { featurePermissions } = app.getState().permissionsReducer;
  const next = joinFeatures();
  await keptFacts.restore(accountId);
  expect(next.getState().permissionsReducer.featurePermissions).toEqual(featurePermissions);
});

it('writes only what is new, and all of it again after a sign-out', async () => {
  const app = await startApp({ brand: 'farovia' });
  await checkPermissions();
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('isSOSOn'));
  const write = jest.spyOn(secureStorage, 'set');
  await checkPermissions();
  await keptFacts.restore(app.getState().sentReducer.accountId);
  expect(write).not.toHaveBeenCalled();
  await keptFacts.forget();
  await keptFacts.restore(app.getState().sentReducer.accountId);
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('isSOSOn'));
});

it('leaves nothing behind after a wanted sign-out', async () => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch(setSupportNumber('+1 555 0100'));
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('0100'));
  await app.dispatch(logout());
  expect(phone.secrets.get('KNOWN')).toBeUndefined();
});
