import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppDispatch } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { log } from '../../core/utils/log';
import { isRecord } from '../../core/utils/readRecord';
import {
  addEventsRI,
  clearEventsRI,
  createEventRI,
  deleteEventRI,
  updateEventRI,
} from '../shared/eventsRIReducer';
import type { RIRealtimeEvent } from '../types';
import { reloadMissed, reloadNearby } from './reloadNearby';

/** What the service sends: a question for who the person is, the whole set of events, or one change of it. */
interface RISocketMessage {
  authorization?: 'handshake' | 'renew';
  action?: string;
  code?: number;
  events?: RIRealtimeEvent[];
  event?: RIRealtimeEvent;
}

const pauseMs = 3000;
const mostAttempts = 100;

const readMessage = (text: unknown): RISocketMessage => {
  try {
    const message: unknown = JSON.parse(String(text));
    return isRecord(message) ? message : {};
  } catch {
    return {};
  }
};

const changes: Record<string, (event: RIRealtimeEvent) => { type: string }> = {
  create: createEventRI,
  update: updateEventRI,
  delete: deleteEventRI,
};

/** Applies what has happened. Returns whether the message could be used. */
const applyMessage = (dispatch: AppDispatch, { action = '', events, event }: RISocketMessage): boolean => {
  if (action === 'ping') return true;
  if (action === 'refresh' && Array.isArray(events)) {
    dispatch(addEventsRI(events.filter((each) => each?.id)));
    void dispatch(reloadMissed());
    return true;
  }
  const change = Object.hasOwn(changes, action) ? changes[action] : undefined;
  if (!change || !event?.id) return false;
  dispatch(reloadNearby(event));
  dispatch(change(event));
  return true;
};

/** The service says at least so often that it is there. */
const longestSilenceMs = 1.5 * Time.minute;

interface EventsSocket {
  /** Somebody looks again: a connection that was given up, or says nothing any more, begins anew. */
  renew: () => void;
  close: () => void;
}

/**
 * Keeps one connection to the events of a filter, and brings their changes into the store. A lost connection comes
 * back by itself for some minutes, unless the service has refused the person.
 */
export const openEventsSocket = (address: string, dispatch: AppDispatch): EventsSocket => {
  let socket: WebSocket | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let attempts = 0;
  let isWanted = true;
  // The first connection has its time, too.
  let heardAt = Date.now();

  const refuse = (code?: number): void => {
    if (code !== 401 && code !== 403 && code !== 404)
      return log('RI SOCKET', 'unhandled error code on Events Websocket. Code:', code);
    if (code === 401) isWanted = false;
    dispatch(clearEventsRI());
    socket?.close();
  };
  const receive = (message: RISocketMessage): void => {
    if (message.authorization)
      return socket?.send(`{"authorization": "Bearer ${authorizationManager.jwtToken}"}`);
    if (message.action === 'error') return refuse(message.code);
    if (!applyMessage(dispatch, message)) return log('RI SOCKET', 'Invalid web-socket action');
    if (message.action === 'refresh') attempts = 0;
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
      receive(readMessage(data));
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
