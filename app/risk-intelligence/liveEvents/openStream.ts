import type { UnknownAction } from 'redux';

import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppDispatch } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { log } from '../../core/utils/log';
import { isRecord, type RawRecord } from '../../core/utils/readRecord';
import { findStream, type StreamName } from './streams';

const pauseMs = 3000;
const mostAttempts = 100;

const readFrame = (text: unknown): RawRecord => {
  try {
    const message: unknown = JSON.parse(String(text));
    return isRecord(message) ? message : {};
  } catch {
    return {};
  }
};

/** Applies what has happened. Returns whether the frame could be used. */
const applyFrame = (dispatch: AppDispatch, name: StreamName, frame: RawRecord): boolean => {
  const { changes } = findStream(name);
  const action = String(frame.action);
  if (action === 'ping') return true;
  const changed = Object.hasOwn(changes, action) ? changes[action]?.(frame) : undefined;
  changed?.forEach((change) => void dispatch(change as UnknownAction));
  return changed !== undefined;
};

/** The service says at least so often that it is there. */
const longestSilenceMs = 1.5 * Time.minute;

interface OpenStream {
  /** Somebody looks again: a connection that was given up, or says nothing any more, begins anew. */
  renew: () => void;
  close: () => void;
}

/**
 * Keeps one connection to a stream of the service, and brings its changes into the store. A lost connection comes back by
 * itself for some minutes, unless the service has refused the person.
 */
export const openStream = (name: StreamName, address: string, dispatch: AppDispatch): OpenStream => {
  let socket: WebSocket | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let attempts = 0;
  let isWanted = true;
  // The first connection has its time, too.
  let heardAt = Date.now();

  const refuse = (code: number): void => {
    const isPerson = code === 401;
    if (!isPerson && code !== 403 && code !== 404)
      return log('RI SOCKET', 'unhandled error code on Events Websocket. Code:', String(code));
    const { clear, clearsWithFilter } = findStream(name);
    if (isPerson) {
      isWanted = false;
      log('RI SOCKET', 'web socket unauthenticated');
    }
    if (isPerson || clearsWithFilter) clear().forEach(dispatch);
    socket?.close();
  };
  const receive = (frame: RawRecord): void => {
    if (frame.authorization)
      return socket?.send(`{"authorization": "Bearer ${authorizationManager.jwtToken}"}`);
    if (frame.action === 'error') return refuse(Number(frame.code));
    if (!applyFrame(dispatch, name, frame)) return log('RI SOCKET', 'Invalid web-socket action');
    if (frame.action === 'refresh') attempts = 0;
  };
  const connect = (): void => {
    attempts += 1;
    const last = socket;
    const own = new WebSocket(address);
    socket = own;
    last?.close();
    own.onmessage = ({ data }) => {
      if (own !== socket) return;
      heardAt = Date.now();
      receive(readFrame(data));
    };
    own.onclose = () => {
      if (own === socket) wait();
    };
  };
  const wait = (): void => {
    clearTimeout(timer);
    if (isWanted && attempts < mostAttempts) timer = setTimeout(connect, pauseMs);
  };

  connect();
  return {
    renew: () => {
      if (!isWanted || Date.now() - heardAt < longestSilenceMs) return;
      clearTimeout(timer);
      attempts = 0;
      connect();
    },
    close: () => {
      isWanted = false;
      clearTimeout(timer);
      const last = socket;
      socket = undefined;
      last?.close();
    },
  };
};
