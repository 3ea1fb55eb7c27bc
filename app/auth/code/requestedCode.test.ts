/*
 * Checks how long a requested code can be resumed, and that signing out removes it.
 */
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { logout } from '../shared/logout';
import { findRequestedCode, keepRequestedCode } from './requestedCode';

const minute = 60_000;

it.each([
  [29, ['RequestVerificationCode', 'EnterVerificationCode']],
  [31, []],
])('%d minutes after the request opens the pages %j', async (minutes, names) => {
  await startApp({ person: null });
  await keepRequestedCode('ann@acme.test');
  // The argument is worked out while the spy still calls the real clock; afterwards the time
  // stands still. The limit is 30 minutes, so 29 opens both pages and 31 removes the entry.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * minute);
  expect((await findRequestedCode()).map(({ name }) => name)).toEqual(names);
  expect(phone.secrets.has('REQUESTED_CODE')).toBe(names.length > 0);
});

it('leaves no address behind a sign-out', async () => {
  const app = await startApp();
  await keepRequestedCode('ann@acme.test');
  await app.dispatch(logout());
  expect(phone.secrets.has('REQUESTED_CODE')).toBe(false);
});
