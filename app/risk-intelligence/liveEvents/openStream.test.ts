import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { addListToPolygon } from '../../map/shared/mapReducer';
import { openStream } from './openStream';

/** The service's end of the connections that the phone has opened. */
class Connection {
  static all: Connection[] = [];
  static get open(): Connection[] {
    return Connection.all.filter(({ isOpen }) => isOpen);
  }
  isOpen = true;
  sent: string[] = [];
  onmessage?: (message: { data: string }) => void;
  onclose?: () => void;
  constructor(readonly address: string) {
    Connection.all.push(this);
  }
  send(text: string): void {
    this.sent.push(text);
  }
  close(): void {
    this.isOpen = false;
    this.onclose?.();
  }
  tell(message: object | string): void {
    this.onmessage?.({ data: typeof message === 'string' ? message : JSON.stringify(message) });
  }
}

const event = (id: string, severity = 'low') => ({
  id,
  severity,
  labels: [{ id: 'fire' }],
  location: { lat: 1, lon: 2 },
});

const start = async () => {
  const app = await startApp({ person: 'sam' });
  jest.useFakeTimers();
  Connection.all = [];
  Object.assign(globalThis, { WebSocket: Connection });
  const { close, renew } = openStream('events', 'ws://service', app.dispatch);
  const last = () => Connection.all.at(-1) as Connection;
  const ids = () => Object.keys(app.getState().eventsRIReducer.events);
  const markers = () => Object.keys(app.getState().mapReducer.polygonData.marker);
  return { ...app, close, renew, last, ids, markers };
};

it('tells who the person is whenever it is asked, with the token of that moment', async () => {
  const { last } = await start();
  last().tell({ authorization: 'handshake' });
  await authorizationManager.setToken('jwt', 'newer');
  last().tell({ authorization: 'renew' });
  expect(last().sent[1]).toBe('{"authorization": "Bearer newer"}');
  expect(last().sent).toHaveLength(2);
});

it('stays one connection with as many markers as events, after ten thousand changes', async () => {
  const { last, ids, markers, dispatch } = await start();
  dispatch(addListToPolygon({ marker: { flood: { type: 'Feature' } } }));
  last().tell({ action: 'refresh', events: [event('first'), event('second')] });
  for (let count = 0; count < 10_000; count += 1) {
    const id = `e${count % 100}`;
    const action = ['create', 'update', 'update', 'delete'][Math.floor(count / 100) % 4];
    last().tell({ action, event: event(id, count % 2 ? 'high' : 'low') });
  }
  last().tell({ action: 'create', event: event('last') });
  expect(ids()).toEqual(['first', 'second', 'last']);
  expect(markers()).toEqual(['flood', 'first', 'second', 'last']);
  expect(Connection.all).toHaveLength(1);
});

it('comes back after a lost connection and after a refusal of the filter, but not to a refused person', async () => {
  const { last, ids, markers, dispatch, close } = await start();
  dispatch(addListToPolygon({ marker: { flood: { type: 'Feature' } } }));
  last().tell({ action: 'refresh', events: [event('first')] });
  last().close();
  expect(ids()).toEqual(['first']);
  jest.advanceTimersByTime(3000);
  expect(Connection.open).toHaveLength(1);
  last().tell({ action: 'refresh', events: [event('second')] });
  expect(markers()).toEqual(['flood', 'second']);

  last().tell({ action: 'error', code: 403 });
  expect(markers()).toEqual(['flood']);
  jest.advanceTimersByTime(3000);
  expect(Connection.all).toHaveLength(3);
  last().tell('no JSON');
  last().tell({ action: 'error', code: 401 });
  jest.advanceTimersByTime(60_000);
  expect(Connection.all).toHaveLength(3);
  expect(Connection.open).toEqual([]);
  close();
});

it('begins anew for whoever looks again, once it was given up or says nothing any more', async () => {
  const { last, renew, close } = await start();
  renew();
  last().tell({ action: 'ping' });
  renew();
  expect(Connection.all).toHaveLength(1);
  jest.advanceTimersByTime(120_000);
  renew();
  expect([Connection.all.length, Connection.open.length]).toEqual([2, 1]);
  for (let tries = 0; tries < 110; tries += 1) {
    if (last().isOpen) last().close();
    jest.advanceTimersByTime(3000);
  }
  expect(Connection.open).toEqual([]);
  renew();
  expect(Connection.open).toHaveLength(1);
  close();
});
