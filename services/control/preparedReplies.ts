import { setTimeout as wait } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { readServicePath } from '../gateway/servicePath';
import type { Store } from '../store/createStore';

/**
 * What a test has ordered for coming requests. With a delay alone the true reply comes late.
 *
 *     { status: 403, body: '<html>Blocked</html>' }   a gateway answers, and the service never hears of it
 *     { isDone: true, status: 204 }                   the work is done, and the answer an unusual one
 *     { isDone: true, drop: true }                    the work is done, and the answer lost
 *     { without: 'permissions' }                      the true answer, but for one field
 */
export interface PreparedReply {
  method: string;
  /** The end of the path; a star stands for anything. */
  path: string;
  status?: number;
  /** A text goes out as it is, so '' is an empty answer; anything else as JSON. */
  body?: unknown;
  /** The field is missing in every record of the answer. */
  without?: string;
  delayMs?: number;
  drop?: boolean;
  /** The service does what it is asked for first. A refusal of its own stays as it is. */
  isDone?: boolean;
  /** 0 takes back what was ordered for this path. What is still held back there goes out at once. */
  times: number;
}

const isFor = (url: string, { path }: PreparedReply): boolean => {
  const parts = path.split('*').map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`${parts.join('.*')}$`, 'i').test(url.replace(/\?.*/s, ''));
};

const takeReply = (store: Store, { method, url }: FastifyRequest): PreparedReply | undefined => {
  const prepared = store.preparedReplies.find(
    (each) => each.method.toUpperCase() === method && isFor(url, each),
  );
  if (prepared && --prepared.times < 1) {
    store.preparedReplies.splice(store.preparedReplies.indexOf(prepared), 1);
  }
  return prepared;
};

/** No reply that anybody understands: on mere silence browsers would send the request again. */
const breakOff = (reply: FastifyReply): void => {
  const { socket } = reply.hijack().raw;
  socket?.write('-\r\n\r\n', () => socket.destroy());
};

const write = (reply: FastifyReply, body: unknown): string => {
  const isText = typeof body === 'string';
  void reply.type(isText ? 'text/html' : 'application/json');
  return isText ? body : JSON.stringify(body);
};

const leaveOut = (field: string, payload: string): string =>
  JSON.stringify(JSON.parse(payload, (key, value) => (key === field ? undefined : value)));

/** Changes the answer of a service that has done its work. */
const distort = ({ status, body, without }: PreparedReply, reply: FastifyReply, payload: unknown) => {
  if (reply.statusCode >= 300) return payload;
  if (status !== undefined) void reply.code(status);
  if (body !== undefined) return write(reply, body);
  return without && typeof payload === 'string' ? leaveOut(without, payload) : payload;
};

/** Nobody may still want the reply: the wait doesn't keep a test run alive. */
const holdBack = async ({ changes }: Store, path: string, delayMs: number): Promise<void> => {
  const early = new AbortController();
  const letGo = () => early.abort();
  changes.once(`order taken back: ${path}`, letGo);
  await wait(delayMs, undefined, { ref: false, signal: early.signal }).catch(() => undefined);
  changes.off(`order taken back: ${path}`, letGo);
};

export const takeBackReplies = (store: Store, path: string): void => {
  store.preparedReplies = store.preparedReplies.filter((each) => each.path !== path);
  store.changes.emit(`order taken back: ${path}`);
};

export const givePreparedReplies = (server: FastifyInstance, store: Store): void => {
  const afterwards = new WeakMap<FastifyRequest, PreparedReply>();
  server.addHook('onSend', async (request, reply, payload) => {
    const prepared = afterwards.get(request);
    if (prepared?.drop) return breakOff(reply);
    return prepared ? distort(prepared, reply, payload) : payload;
  });
  server.addHook('preValidation', async (request, reply) => {
    const prepared = readServicePath(request.url) && takeReply(store, request);
    if (!prepared) return;
    const { status, body, without, delayMs, drop, isDone } = prepared;
    if (delayMs) await holdBack(store, prepared.path, delayMs);
    if (isDone || without) afterwards.set(request, prepared);
    else if (drop) breakOff(reply);
    else if (status !== undefined || body !== undefined)
      return reply.code(status ?? 200).send(write(reply, body ?? {}));
  });
};
