import { setTimeout as wait } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { readServicePath } from '../gateway/servicePath';
import type { Store } from '../store/createStore';

/** What a test has ordered for coming requests. With a delay alone the true reply comes late. */
export interface PreparedReply {
  method: string;
  /** The end of the path; a star stands for anything. */
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  drop?: boolean;
  /** The service does what it is asked for, and its answer gets lost. */
  isLost?: boolean;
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

export const givePreparedReplies = (server: FastifyInstance, store: Store): void => {
  const lost = new WeakSet<FastifyRequest>();
  server.addHook('onSend', async (request, reply) => {
    if (lost.has(request)) breakOff(reply);
  });
  server.addHook('preValidation', async (request, reply) => {
    const prepared = readServicePath(request.url) && takeReply(store, request);
    if (!prepared) return;
    const { status, body, delayMs, drop, isLost } = prepared;
    if (isLost) lost.add(request);
    if (delayMs) await wait(delayMs);
    if (drop) breakOff(reply);
    else if (status !== undefined || body !== undefined) {
      return reply.code(status ?? 200).send(body ?? {});
    }
  });
};
