/*
 * Serves a folder over HTTP on a free local port, compressing each file as it is sent, and hands
 * back that port with a way to stop.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { createGzip } from 'node:zlib';

const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' };

/** A plain file server for the blank application, packed and kept by the browser like the real one. */
export const serveFolder = async (folder: string): Promise<{ port: number; close: () => Promise<void> }> => {
  const server = createServer((request, response) => {
    const path = join(folder, normalize(new URL(request.url ?? '/', 'http://localhost').pathname));
    // A path that is no file gets index.html. So does "/?rows=5000": its pathname is "/", a
    // folder, and the page reads the query itself.
    const file = existsSync(path) && statSync(path).isFile() ? path : join(folder, 'index.html');
    response.writeHead(200, {
      'Cache-Control': extname(file) === '.html' ? 'no-cache' : 'max-age=31536000, immutable',
      'Content-Type': types[extname(file)] ?? 'application/octet-stream',
      'Content-Encoding': 'gzip',
    });
    createReadStream(file).pipe(createGzip()).pipe(response);
  });
  // Port 0 lets the system choose, so the port is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    port: (server.address() as AddressInfo).port,
    close: () => new Promise((resolve) => server.close(() => resolve())),
  };
};
