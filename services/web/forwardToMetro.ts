import { type IncomingMessage, request, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { refuseForeignPages } from '../gateway/allowOwnPages';
import { readPageHost } from './pageHosts';

/** What no service, portal or other route takes: the application itself. */
const isForApplication = (asked: FastifyRequest): boolean =>
  (asked.is404 || asked.routeOptions.url === '/*') && !readPageHost(asked);

const joinSockets = (phone: Duplex, answer: IncomingMessage, metro: Duplex): void => {
  const { rawHeaders } = answer;
  const lines = rawHeaders.flatMap((name, at) => (at % 2 ? [] : [`${name}: ${rawHeaders[at + 1]}`]));
  phone.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
  metro.pipe(phone).pipe(metro);
  metro.on('error', () => phone.destroy());
  phone.on('error', () => metro.destroy());
};

const forward = (asked: IncomingMessage, reply: ServerResponse, port: number): void => {
  const host = `localhost:${port}`;
  const { method, url: path, headers, socket } = asked;
  const own = { ...headers, host, ...(headers.origin && { origin: `http://${host}` }) };
  const metro = request({ port, method, path, headers: own }, (answer) => {
    reply.writeHead(answer.statusCode ?? 502, answer.headers);
    answer.pipe(reply);
  });
  metro.on('upgrade', (answer, connection) => joinSockets(socket, answer, connection));
  metro.on('error', () => socket.destroy());
  asked.pipe(metro);
};

/**
 * In development Metro builds the application; its page finds the services on its own origin all the same. Metro takes
 * every request for one of its own page: foreign ones end here.
 */
export const forwardToMetro = (server: FastifyInstance, port: number): void => {
  server.addHook('onRequest', async (asked, reply) => {
    if (!isForApplication(asked)) return;
    await refuseForeignPages(asked);
    reply.hijack();
    forward(asked.raw, reply.raw, port);
  });
};
