import type { Store } from '../store/createStore';
import type { Account } from '../store/types';

interface PhoneSocket {
  send(text: string): void;
  on(event: 'message' | 'close', listener: (content: unknown) => void): void;
}

/** Every value of a message is JSON text. */
export type PushData = Record<string, unknown>;

const write = (data: PushData): string => {
  const texts = Object.entries(data).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return JSON.stringify({ data: Object.fromEntries(texts) });
};

const readToken = (text: string): string | undefined => {
  try {
    return (JSON.parse(text) as { token?: string } | null)?.token;
  } catch {
    return undefined;
  }
};

/** Brings messages to phones and keeps those for a phone that is away until it comes back. */
export const createPushChannel = (store: Store) => {
  const connected = new Map<PhoneSocket, string>();

  const send = (deviceToken: string, message: string): void => {
    const sockets = [...connected].filter(([, token]) => token === deviceToken);
    sockets.forEach(([socket]) => socket.send(message));
    if (!sockets.length) store.waitingMessages.push({ deviceToken, message });
  };

  const greet = (socket: PhoneSocket, deviceToken: string): void => {
    connected.set(socket, deviceToken);
    const waiting = store.waitingMessages.filter((each) => each.deviceToken === deviceToken);
    store.waitingMessages = store.waitingMessages.filter((each) => !waiting.includes(each));
    waiting.forEach(({ message }) => socket.send(message));
  };

  return {
    /** A phone's first word is its token; a later one renews it. */
    connect: (socket: PhoneSocket): void => {
      socket.on('message', (text) => {
        const token = readToken(String(text));
        if (token) greet(socket, token);
      });
      socket.on('close', () => connected.delete(socket));
    },
    sendToAll: (data: PushData): void => connected.forEach((_, socket) => socket.send(write(data))),
    /** Reaches the phones that used one of the accounts last. */
    sendToAccounts: (accounts: Pick<Account, 'id'>[], data: PushData): void => {
      store.phones.forEach((sessionToken, deviceToken) => {
        const session = store.sessions.get(sessionToken);
        if (session && accounts.some(({ id }) => id === session.accountId)) send(deviceToken, write(data));
      });
    },
  };
};

export type PushChannel = ReturnType<typeof createPushChannel>;
