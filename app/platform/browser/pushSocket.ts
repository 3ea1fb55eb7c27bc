import type { PushMessage } from '../messages/pushMessaging.types';
import { phoneClock } from './applicationTimers';
import { createSignal } from './createSignal';
import { isHost } from './phoneWindow';
import { stored } from './stored';

const pause = 2000;
const kept = stored<string | null>('pushToken', null);

export const messageReceived = createSignal<PushMessage>();
export const tokenRenewed = createSignal<string>();

let socket: WebSocket | undefined;

const makeToken = (): string => {
  const token = `browser-${crypto.randomUUID()}`;
  kept.write(token);
  return token;
};

export const readToken = (): string => kept.read() ?? makeToken();

const greet = (connection: WebSocket, token: string): void => connection.send(JSON.stringify({ token }));

/** The current connection goes on under the new name. */
export const renewToken = (): string => {
  const token = makeToken();
  if (socket?.readyState === WebSocket.OPEN) greet(socket, token);
  tokenRenewed.tell(token);
  return token;
};

const open = (): void => {
  const connection = new WebSocket(`${window.location.origin.replace(/^http/, 'ws')}/push`);
  socket = connection;
  connection.addEventListener('open', () => greet(connection, readToken()));
  connection.addEventListener('message', ({ data }) =>
    messageReceived.tell(JSON.parse(String(data)) as PushMessage),
  );
  connection.addEventListener('close', () => phoneClock.setTimeout(open, pause));
};

/** Once for the life of the page; it connects again by itself. */
export const connectPush = (): void => {
  if (!socket && !isHost) open();
};
