import { createServer, type IncomingHttpHeaders, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface Echo {
  method: string;
  url: string;
  headers: IncomingHttpHeaders;
  body: string;
}

const readBody = async (request: IncomingMessage): Promise<string> => {
  let text = '';
  for await (const part of request) text += part;
  return text;
};

const answer = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
  const { method, url = '', headers } = request;
  const status = Number(/\/status\/(\d+)/.exec(url)?.[1] ?? 200);
  const pageStatus = Number(/\/page\/(\d+)/.exec(url)?.[1] ?? 200);
  if (url.endsWith('/drop')) request.socket.destroy();
  else if (url.endsWith('/silence')) return;
  else if (url.endsWith('/text')) response.end('plain text');
  else if (url.includes('/page'))
    response.writeHead(pageStatus).end('\n<!DOCTYPE html><html>Welcome to our Wi-Fi</html>');
  else if (status === 302) response.writeHead(302, { location: '/callback?code=42' }).end();
  else {
    response.writeHead(status, { 'content-type': 'application/json' });
    response.end(JSON.stringify({ method, url, headers, body: await readBody(request) }));
  }
};

/** For tests: answers each request with itself, under /status/{status} with that status. */
export const startEchoServer = async () => {
  const server = createServer((request, response) => void answer(request, response));
  await new Promise<void>((resolve) => {
    server.listen(0, '127.0.0.1', resolve);
  });
  return { base: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, stop: () => server.close() };
};
