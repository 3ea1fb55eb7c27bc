/*
 * Checks that alerts outlive a restart: they are dispatched into a running application, awaited in
 * the phone's storage and then read from a newly joined store. The waits matter, since the writing
 * is not finished when `dispatch` returns.
 */
import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { keptFacts } from '../../core/known/keptFacts';
import { joinFeatures } from '../../start/joinFeatures';
import { onMessage } from '../push/onMessage';
import { shapeAlert } from '../shared/shapeAlert';
import { loadRecentAlerts, removeAlerts } from './alertListReducer';

/**
 * Plays a restart: a new store is joined, then filled with what was kept for this account. Gives
 * the messages in inbox order.
 */
const restart = async (accountId: string) => {
  const next = joinFeatures();
  await keptFacts.restore(accountId);
  return next.getState().alertListReducer.alerts.map(({ message }) => message);
};

it('can be read again after a restart, though no service answers', async () => {
  const app = await startApp();
  const { accountId } = app.getState().sentReducer;
  const fire = shapeAlert({ id: 1, message: 'Leave building B', sentOn: '2026-12-20T12:00:00' });
  // Has the same id as the other alert, but its mark makes the key "community 1" instead of
  // "organisation 1", so neither displaces the other.
  const storm = shapeAlert({ id: 1, message: 'Storm', isPushService: true });
  app.dispatch(loadRecentAlerts([fire], 'organisation'));
  app.dispatch(loadRecentAlerts([storm], 'community'));
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('Storm'));
  expect(await restart(accountId)).toEqual(['Leave building B', 'Storm']);
  // What one account has kept does not show up for another.
  expect(await restart('somebody else')).toEqual([]);
});

it('stays away once it is deleted', async () => {
  const app = await startApp();
  const { accountId } = app.getState().sentReducer;
  const alerts = [1, 2].map((id) => shapeAlert({ id, message: `Alert ${id}` }));
  app.dispatch(loadRecentAlerts(alerts, 'organisation'));
  // Makes sure that the second alert was stored at all; otherwise the wait for its absence could
  // pass before anything was written.
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('Alert 2'));
  app.dispatch(removeAlerts([2]));
  await waitFor(() => expect(phone.secrets.get('KNOWN')).not.toContain('Alert 2'));
  expect(await restart(accountId)).toEqual(['Alert 1']);
});

it('keeps its place when an alert comes to a closed application that no service answers', async () => {
  const app = await startApp();
  app.dispatch(loadRecentAlerts([shapeAlert({ id: 1, message: 'Leave building B' })], 'organisation'));
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('building B'));
  const next = joinFeatures();
  await app.stop();
  // Arrives after the application has stopped. The alert kept before must still be there beside
  // the new one.
  await onMessage({ data: { pushPayload: '{"notificationId":"A7","message":"Storm"}' } });
  const messages = next.getState().alertListReducer.alerts.map(({ message }) => message);
  // Sorted by text, so the test does not depend on the order of two alerts that were given no
  // time.
  expect(messages.sort()).toEqual(['Leave building B', 'Storm']);
});
