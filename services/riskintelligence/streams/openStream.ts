import { findIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import type { Account } from '../../store/types';
import { findRiskAccount } from '../riskAccounts';

/** What a stream tells of a person's organisation. */
export interface Stream {
  /** Why this person may not follow it: 403 or 404. */
  refuse: (account: Account) => number | undefined;
  /** All that there is now. */
  read: (account: Account) => object;
  /** Where each record is told by itself when it changes: the list in what was read, and the name of one. */
  rows?: [list: string, name: string];
}

interface StreamSocket {
  send(text: string): void;
  close(): void;
  on(event: 'message' | 'close', listener: (content: unknown) => void): void;
}

const second = 1000;
const lookEvery = 10 * second;
const pingEvery = 30 * second;
const renewEvery = 300 * second;
const patience = 30 * second;

const readToken = (text: string): string | undefined => {
  try {
    const { authorization } = JSON.parse(text) as { authorization?: unknown };
    return /^Bearer (.+)$/.exec(String(authorization))?.[1];
  } catch {
    return undefined;
  }
};

interface Row {
  id: string;
}

/** The frames that lead from what a phone has to what there is. */
const listChanges = ({ rows }: Stream, known: object, now: object): object[] => {
  if (JSON.stringify(known) === JSON.stringify(now)) return [];
  if (!rows) return [{ action: 'refresh', ...now }];
  const [list, name] = rows;
  const rowsOf = (content: object) => (content as Record<string, Row[]>)[list] ?? [];
  const before = new Map(rowsOf(known).map((row) => [row.id, JSON.stringify(row)]));
  const current = new Set(rowsOf(now).map(({ id }) => id));
  return [
    ...[...before.keys()]
      .filter((id) => !current.has(id))
      .map((id) => ({ action: 'delete', [name]: { id } })),
    ...rowsOf(now)
      .filter((row) => before.get(row.id) !== JSON.stringify(row))
      .map((row) => ({ action: before.has(row.id) ? 'update' : 'create', [name]: row })),
  ];
};

/** One phone's connection: it proves who it is, gets all that there is, and from then on every change. */
export const openStream = (store: Store, socket: StreamSocket, stream: Stream): void => {
  let known: { account: Account; content: object } | undefined;
  let silence: NodeJS.Timeout | undefined;

  const tell = (record: object): void => socket.send(JSON.stringify(record));
  const ask = (authorization: 'handshake' | 'renew'): void => {
    clearTimeout(silence);
    silence = setTimeout(() => socket.close(), patience);
    tell({ authorization });
  };
  const refuse = (code: number): void => {
    known = undefined;
    tell({ action: 'error', code });
  };
  const greet = (token: string | undefined): void => {
    clearTimeout(silence);
    const person = findIdentity(store, token);
    if (!person) return refuse(401);
    const account = findRiskAccount(store, person.id);
    const code = account ? stream.refuse(account) : 403;
    if (!account || code) return refuse(code ?? 403);
    if (known) return;
    known = { account, content: stream.read(account) };
    tell({ action: 'refresh', ...known.content });
  };
  const look = (): void => {
    if (!known) return;
    const content = stream.read(known.account);
    listChanges(stream, known.content, content).forEach(tell);
    known.content = content;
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
    [...timers, silence].forEach(clearTimeout);
    store.changes.off('change', look).off('riskFrames', passOn);
  });
  ask('handshake');
};
