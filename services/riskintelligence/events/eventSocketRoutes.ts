/*
 * Keeps one websocket for each phone in step with the list of events. The server first asks for
 * authorization, and greet checks the token in the phone's answer and sends the whole list. From
 * then on look sends what differs from known, the snapshot of what the phone was last told. That
 * snapshot is also the sign of admission: while it is undefined, no change of an event goes out.
 */
import type { FastifyPluginAsync } from 'fastify';

import { findIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import { findRiskAccount, riskAccountIdOf, riskFilterIdOf } from '../riskAccounts';
import { describeLive } from './describeEvent';
import { listEvents } from './listEvents';

interface Stream {
  Params: { filterId: string };
  Querystring: { account_id?: string };
}

interface EventSocket {
  send(text: string): void;
  close(): void;
  on(event: 'message' | 'close', listener: (content: unknown) => void): void;
}

const second = 1000;
const lookEvery = 10 * second;
const pingEvery = 30 * second;
const renewEvery = 300 * second;
const patience = 30 * second;

/**
 * Text that isn't JSON gives undefined, and so does a missing authorization or one of another
 * form. The text {"authorization":"Bearer abc"} gives abc.
 */
const readToken = (text: string): string | undefined => {
  try {
    const { authorization } = JSON.parse(text) as { authorization?: unknown };
    return /^Bearer (.+)$/.exec(String(authorization))?.[1];
  } catch {
    return undefined;
  }
};

/** What the filter's events were when the phone last heard of them: id and text. */
const readEvents = (store: Store): Map<string, string> =>
  new Map(listEvents(store).map((event) => [event.id, JSON.stringify(describeLive(event))]));

/**
 * Events are compared as text, so a difference in one field is enough for an update. If a and b
 * were known and now there are a changed b and a new c, the phone gets delete a, update b, create
 * c. The event is JSON already and goes into the frame as it is; to stringify it again would turn
 * it into a quoted string.
 */
const listChanges = (known: Map<string, string>, events: Map<string, string>): string[] => [
  ...[...known.keys()]
    .filter((id) => !events.has(id))
    .map((id) => JSON.stringify({ action: 'delete', event: { id } })),
  ...[...events]
    .filter(([id, event]) => known.get(id) !== event)
    .map(([id, event]) => `{"action":"${known.has(id) ? 'update' : 'create'}","event":${event}}`),
];

/** One phone's connection: it proves who it is, gets all events, and from then on every change. */
const openStream = (store: Store, socket: EventSocket, filterId: string, accountId: string): void => {
  let known: Map<string, string> | undefined;
  let silence: NodeJS.Timeout | undefined;

  const tell = (record: object): void => socket.send(JSON.stringify(record));
  // The earlier timer has to go first, because silence holds only the newest one. A forgotten
  // timer would close the socket even after the phone had answered.
  const ask = (authorization: 'handshake' | 'renew'): void => {
    clearTimeout(silence);
    silence = setTimeout(() => socket.close(), patience);
    tell({ authorization });
  };
  // Without its snapshot the phone gets no more changes. The socket stays open, and a later valid
  // token brings a full refresh again.
  const refuse = (code: number): void => {
    known = undefined;
    tell({ action: 'error', code });
  };
  const greet = (token: string | undefined): void => {
    clearTimeout(silence);
    const person = findIdentity(store, token);
    if (!person) return refuse(401);
    const account = findRiskAccount(store, person.id);
    if (!account || riskAccountIdOf(account) !== accountId) return refuse(403);
    if (riskFilterIdOf(account) !== filterId) return refuse(404);
    // A renewed token ends here: the phone already has the list, and its snapshot must stay for
    // the next comparison.
    if (known) return;
    known = readEvents(store);
    socket.send(`{"action":"refresh","events":[${[...known.values()].join()}]}`);
  };
  // Runs on the timer as well as on changes of the store, because events that follow the clock
  // begin and end without a change there.
  const look = (): void => {
    if (!known) return;
    const events = readEvents(store);
    listChanges(known, events).forEach((change) => socket.send(change));
    known = events;
  };
  const passOn = (frames: string[]): void => frames.forEach((frame) => socket.send(frame));

  const timers = [
    setInterval(look, lookEvery),
    setInterval(() => tell({ action: 'ping' }), pingEvery),
    setInterval(() => known && ask('renew'), renewEvery),
  ];
  store.changes.on('change', look).on('riskFrames', passOn);
  socket.on('message', (text) => greet(readToken(String(text))));
  socket.on('close', () => {
    // In Node clearTimeout stops intervals too, and it accepts a timer that was never set. The
    // store outlives the socket, so its listeners must also go, or it would keep calling this
    // closed connection.
    [...timers, silence].forEach(clearTimeout);
    store.changes.off('change', look).off('riskFrames', passOn);
  });
  ask('handshake');
};

export const eventSocketRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Stream>(
      '/beacon/3/realtime_filters/:filterId/events',
      { websocket: true },
      (socket, { params, query }) => openStream(store, socket, params.filterId, query.account_id ?? ''),
    );
  };
