import { passTime } from '../../../test/passTime';
import { authorizationManager } from './authorizationManager';
import { canBeEarly } from './canBeEarly';

it.each([
  ['has it', () => undefined, 'first'],
  ['asks anew after another sign-in', () => authorizationManager.changeSession({}), 'second'],
  ['asks anew after more than a minute', () => passTime(61_000), 'second'],
])('who wants a reply that was asked for early %s', async (_case, happen, expected) => {
  const replies = ['first', 'second'];
  const inbox = canBeEarly(() => Promise.resolve(replies.shift()));
  inbox.begin();
  await happen();
  expect(await inbox.get()).toBe(expected);
});
