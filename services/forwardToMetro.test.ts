import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';

import { startServices } from './startServices';
import { createTestClient } from './testClient';

/** Says what it was asked for, and echoes on its sockets. */
const startMetro = async () => {
  const metro = createServer((asked, reply) => asked.pipe(reply.writeHead(201, { 'x-path': asked.url })));
  metro.on('upgrade', (_, socket) => {
    socket.write('HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
    socket.pipe(socket);
  });
  await new Promise<void>((resolve) => metro.listen(0, resolve));
  return { metroPort: (metro.address() as AddressInfo).port, close: () => metro.close() };
};

/** What the socket says, or with which status it is refused. */
const echo = (port: number, path: string, origin = `http://localhost:${port}`): Promise<string | undefined> =>
  new Promise((resolve, reject) => {
    const headers = { connection: 'upgrade', upgrade: 'websocket', origin };
    request({ port, path, headers })
      .on('upgrade', (_, socket) => {
        socket.on('data', (data) => socket.end(() => resolve(String(data)))).write('hello');
      })
      .on('response', ({ statusCode }) => resolve(String(statusCode)))
      .on('error', reject)
      .end();
  });

it('leaves the application to Metro, and answers for services and portals itself', async () => {
  const { metroPort, close } = await startMetro();
  const services = await startServices({ port: 0, metroPort });
  const { http } = createTestClient(services.port);
  const asConsole = { headers: { Host: 'acme.console.alerts.localhost' } };
  const bundle = await http.get('/index.ts.bundle?platform=web');
  expect([bundle.status, bundle.headers['x-path']]).toEqual([201, '/index.ts.bundle?platform=web']);
  expect((await http.post('/symbolicate', { stack: [1] })).data).toEqual({ stack: [1] });
  expect(await echo(services.port, '/hot')).toBe('hello');
  expect((await http.get('/services/Prod/namespace/api/v2/Authority/acme')).data.workspace).toBe('acme');
  expect((await http.get('/', asConsole)).data).toContain('Halvern console');
  const foreign = 'http://evil.test';
  expect((await http.get('/index.ts.bundle', { headers: { Origin: foreign } })).status).toBe(403);
  expect((await http.get('/index.ts.bundle', { headers: { Host: 'evil.test' } })).status).toBe(403);
  expect(await echo(services.port, '/inspector/debug', foreign)).toBe('403');
  await services.close();
  close();
});
