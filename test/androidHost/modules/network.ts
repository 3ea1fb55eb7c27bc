/*
 * Gives the script its HTTP requests, web sockets and the state of the connection. Requests and
 * sockets answer by events that carry the id chosen by the script, and each keeps a map by that
 * id, so that later calls can abort, write or close. Reachability is checked before anything is
 * sent: for sockets here, for requests inside `send`.
 */
import { isAxiosError } from 'axios';
import WebSocket from 'ws';

import type { Device } from '../device';
import type { Host } from '../run/createHost';
import type { ModuleContent, Modules } from '../run/modules.types';
import { fetchClasses } from './fetch';
import { headersOf, isReachable, send, unreachable } from './request';

interface Content {
  string?: string;
  base64?: string;
}

/**
 * Base64 wins over text when both are given: { base64: 'aGk=' } becomes the two bytes of "hi".
 * Without content the result is undefined, and the request has no body.
 */
const bytesOf = ({ string, base64 }: Content = {}): string | Uint8Array | undefined =>
  base64 === undefined ? string : Buffer.from(base64, 'base64');

const networking = ({ device, emit }: Host): ModuleContent => {
  const running = new Map<number, AbortController>();
  // The last value tells the script whether time ran out, which axios reports as ECONNABORTED by
  // default.
  const fail = (id: number, error: unknown): void =>
    emit('didCompleteNetworkResponse', [
      id,
      String(error),
      isAxiosError(error) && error.code === 'ECONNABORTED',
    ]);
  return {
    sendRequest: (
      method: string,
      url: string,
      id: number,
      headers: [string, string][],
      content: Content,
      responseType: string,
      _isIncremental: boolean,
      timeoutMs: number,
    ): void => {
      const abortion = new AbortController();
      const { signal } = abortion;
      // Registered before the request leaves, so that `abortRequest` can find it from the start;
      // `finally` removes it however the request ends.
      running.set(id, abortion);
      const request = {
        method,
        url,
        headers: Object.fromEntries(headers),
        body: bytesOf(content),
        timeoutMs,
        signal,
      };
      send(device, request)
        .then((reply) => {
          const data = reply.data.toString(responseType === 'base64' ? 'base64' : 'utf8');
          // The order matters: React Native's XMLHttpRequest drops its listeners on completion, so
          // status and data have to come first. A null in place of the error means success.
          emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(headersOf(reply)), url]);
          emit('didReceiveNetworkData', [id, data]);
          emit('didCompleteNetworkResponse', [id, null]);
        })
        .catch((error: unknown) => signal.aborted || fail(id, error))
        .finally(() => running.delete(id));
    },
    // The signal makes `send` reject, but as it is aborted by then, no failure is reported. An id
    // that is no longer running does nothing.
    abortRequest: (id: number) => running.get(id)?.abort(),
    clearCookies: (callback: (isDone: boolean) => void) => callback(true),
  };
};

const sockets = ({ device, emit }: Host): ModuleContent => {
  const open = new Map<number, WebSocket>();
  return {
    connect: (url: string, _protocols: string[] | null, _options: object, id: number): void => {
      // No socket is kept in this case, so a later `send` or `close` with the id has no effect.
      if (!isReachable(device, url)) return emit('websocketFailed', { id, message: unreachable });
      // The lookup sends every name to this machine, so that names below "localhost" need no name
      // service.
      const socket = new WebSocket(url, { lookup: (_name, _options, found) => found(null, '127.0.0.1', 4) });
      open.set(id, socket);
      socket.on('open', () => emit('websocketOpen', { id, protocol: '' }));
      socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
      // A socket that fails closes as well, so the entry leaves the map here in both cases, and
      // the script hears of the failure first.
      socket.on('close', (code, reason) => {
        open.delete(id);
        emit('websocketClosed', { id, code, reason: String(reason) });
      });
    },
    send: (text: string, id: number) => open.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
  };
};

const stateOf = ({ isOnline }: Device) => ({
  type: isOnline ? 'wifi' : 'none',
  isConnected: isOnline,
  isInternetReachable: isOnline,
  isWifiEnabled: true,
  details: isOnline ? { isConnectionExpensive: false, strength: 90 } : null,
});

export const networkModules = (host: Host): Modules => {
  const { device, emit } = host;
  // The state is read when the event comes, so `isOnline` has to be changed before the device
  // emits it.
  device.changes.on('network', () => emit('netInfo.networkStatusDidChange', stateOf(device)));
  return {
    react: {
      Networking: networking(host),
      WebSocketModule: sockets(host),
      BlobModule: {
        getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
        addNetworkingHandler: () => undefined,
        createFromParts: () => undefined,
        release: () => undefined,
      },
      RNCNetInfo: {
        configure: () => undefined,
        getCurrentState: () => Promise.resolve(stateOf(device)),
      },
    },
    expo: { ExpoFetchModule: { ...fetchClasses(host) } },
  };
};
