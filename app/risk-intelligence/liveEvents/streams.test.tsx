import { act, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { type App, startApp } from '../../../test/startApp';
import { setSession } from '../../core/session/sessionReducer';
import { buildSettings } from '../../platform/device/buildSettings';
import { getProfileRI } from '../shared/getProfileRI';
import { setRealTimeFilterRI } from '../state/filtersRIReducer';
import { clearRIUserProfile } from '../state/profileRIReducer';
import { InitRIWebSocket } from './InitRIWebSocket';
import { openStream } from './openStream';
import { addressOf, type StreamName, streams } from './streams';

const WebSocket = jest.requireActual<object>('ws');
const toWs = (address: string): string => address.replace(/^http/, 'ws');

let app: App;
beforeEach(async () => {
  app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  Object.assign(globalThis, { WebSocket });
});

const open = (name: StreamName) => {
  const { id: userId, accountId, defaultFilter } = app.getState().profileRIReducer;
  const address = addressOf(name, { userId, accountId, filterId: defaultFilter?.id, mode: 'all' });
  const own = address.replace(toWs(String(buildSettings.origin)), toWs(String(phone.origin)));
  return openStream(name, own, app.dispatch);
};

it('keeps what the service tells of colleagues, of what is urgent and of filters, as long as they have an account', async () => {
  await app.data('riskEvents', [{ id: 'fire', title: 'Fire', severity: 'extreme' }]);
  const opened = (Object.keys(streams) as StreamName[]).map(open);
  const { profileRIReducer } = app.getState();
  const known = () => {
    const { eventsRIReducer, contactsRIReducer, alertsRIReducer, filtersRIReducer } = app.getState();
    return [
      Object.keys(eventsRIReducer.events),
      contactsRIReducer.contacts.some(({ id }) => id === profileRIReducer.id),
      alertsRIReducer.events.length,
      filtersRIReducer.filtersList.length,
    ];
  };
  await waitFor(() => expect(known()).toEqual([['fire'], true, 1, 1]));
  opened.forEach(({ close }) => close());
  app.dispatch(clearRIUserProfile());
  expect(known()).toEqual([[], false, 0, 0]);
});

it('follows each colleague, and on the map those whose place is known', async () => {
  const send = (action: string, user: object) =>
    streams.contacts.changes[action as 'create']({ action, user })?.forEach((change) =>
      app.dispatch(change as { type: string }),
    );
  const ids = () => {
    const { contacts, mappableContacts } = app.getState().contactsRIReducer;
    return [contacts, mappableContacts].map((list) => list.map(({ id }) => id).join());
  };
  const location = { lat: 1, lon: 2 };
  send('create', { id: 'ann', location });
  send('create', { id: 'bob' });
  send('update', { id: 'ann', location, name: 'Ann' });
  send('update', { id: 'nobody' });
  expect(ids()).toEqual(['ann,bob', 'ann']);
  expect(app.getState().contactsRIReducer.mappableContacts).toEqual([{ id: 'ann', location, name: 'Ann' }]);
  send('delete', { id: 'ann' });
  expect(ids()).toEqual(['bob', '']);
  expect(streams.contacts.changes.create({ user: { name: 'No id' } })).toBeUndefined();
});

it('follows the events of the chosen filter, or of the account’s own, while somebody looks', () => {
  const addresses: string[] = [];
  const close = jest.fn();
  const Connection = function (address: string) {
    addresses.push(address.replace(/.*realtime_filters/, ''));
    return { close };
  };
  Object.assign(globalThis, { WebSocket: Connection });
  render(<InitRIWebSocket />);
  act(() => void app.dispatch(setRealTimeFilterRI({ id: 'north' })));
  const { accountId, defaultFilter } = app.getState().profileRIReducer;
  const end = `/events?account_id=${accountId}`;
  expect(addresses).toEqual([`/${defaultFilter?.id}${end}`, `/north${end}`]);
  act(() => phone.setAppState('background'));
  expect([addresses.length, close.mock.calls.length]).toEqual([2, 2]);
  act(() => phone.setAppState('active'));
  expect([addresses.length, close.mock.calls.length]).toEqual([3, 2]);
  // Signed in again, after the service has refused the former identity.
  const { sessionReducer } = app.getState();
  act(() => void app.dispatch(setSession({ ...sessionReducer })));
  expect([addresses.length, close.mock.calls.length]).toEqual([4, 3]);
});
