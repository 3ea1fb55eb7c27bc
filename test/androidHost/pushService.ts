import WebSocket from 'ws';

import type { PushMessage } from './modules/notifications';

/** The phone's own line to the push service: it is open whether the application runs or not. */
export const openPushService = (port: number, token: string, receive: (message: PushMessage) => void) => {
  const socket = new WebSocket(`ws://127.0.0.1:${port}/push`);
  socket.on('open', () => socket.send(JSON.stringify({ token })));
  socket.on('message', (text) => receive(JSON.parse(String(text)) as PushMessage));
  return { close: () => socket.close() };
};
