import type { FastifyInstance, FastifyRequest } from 'fastify';

import { readServicePath, type ServicePath } from '../gateway/servicePath';
import type { Store } from '../store/createStore';

export interface RecordedRequest extends Omit<ServicePath, 'query'> {
  method: string;
  query: unknown;
  headers: FastifyRequest['headers'];
  body?: unknown;
  /** Missing while the request is under way, and when it got no reply. */
  status?: number;
}

/** Keeps every request to a service in the order in which they came. */
export const recordRequests = (server: FastifyInstance, store: Store): void => {
  const records = new WeakMap<FastifyRequest, RecordedRequest>();
  server.addHook('onRequest', async (request) => {
    const service = readServicePath(request.url);
    if (!service || request.method === 'OPTIONS') return;
    const { method, headers, query } = request;
    const record = { method, ...service, query, headers };
    records.set(request, record);
    store.requests.push(record);
  });
  server.addHook('preValidation', async (request) => {
    const record = records.get(request);
    if (record) record.body = Buffer.isBuffer(request.body) ? { bytes: request.body.length } : request.body;
  });
  server.addHook('onResponse', async (request, reply) => {
    const record = records.get(request);
    if (record) record.status = reply.statusCode;
  });
};
