import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

/** Status and body for each path; a path without an entry answers 404. */
export type Answers = Record<string, readonly [status: number, body?: unknown]>;

/** For tests of requests: a server on this machine that says what the test tells it to. */
export const answerRequests = async (getAnswers: () => Answers) => {
  const requests: { path: string; authorization?: string }[] = [];
  const server = createServer(({ url: path = '', headers: { authorization } }, response) => {
    requests.push({ path, authorization });
    const [status, body] = getAnswers()[path] ?? [404];
    response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body ?? null));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return { base, requests, close: () => server.close() };
};
