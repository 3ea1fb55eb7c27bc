import { waitFor } from '@testing-library/react-native';

import { startApp } from '../../test/startApp';
import { loadNewAlerts } from '../alerts/shared/loadNewAlerts';
import { session } from '../core/session/session';
import { readEvents } from '../map/shared/knownEvents';

it.each([
  ['a member of a community reads it in the feed', 'ardenix', 'mia', false],
  ['a sender is told', 'halvern', 'sam', true],
] as const)('notices an ended identity with the next alerts: %s', async (_case, brand, person, isSender) => {
  const app = await startApp({ brand, person });
  if (isSender)
    await session.change(({ account }) => ({
      who: 'sender',
      account,
      side: 'home',
      consoleSince: Date.now(),
    }));
  await app.dispatch(loadNewAlerts());
  expect(readEvents(app.getState()).value).not.toBeNull();
  await app.expireIdentity();
  await app.dispatch(loadNewAlerts());
  await waitFor(() => expect(readEvents(app.getState()).value).toBeNull());
  await waitFor(() => expect(app.getState().loginReducer.showDialog === true).toBe(isSender));
  expect(app.getState().sessionReducer.who).toBe('recipient');
});
