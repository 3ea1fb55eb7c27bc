/*
 * Sends the exported web application from dist/web. findFile turns the address into a file, or
 * into index.html so that a screen's address can be opened directly. Text types go out gzipped to
 * browsers that accept it, from a copy that readCompressed keeps on disk; everything else goes as
 * it is. Requests that need the same copy at the same time share one compression through underWay.
 */
import { existsSync, statSync } from 'node:fs';
import { readFile, rename, writeFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

import type { FastifyReply, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';

const root = resolve(__dirname, '../../dist/web');

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};
/**
 * The picture and woff types left out are compressed already, so gzip would gain next to nothing.
 */
const isText = (path: string): boolean => /\.(html|js|css|json|map|svg|ttf|otf)$/.test(path);

/** The exported file that an address means. Every address without one is a screen of the application. */
const findFile = (url: string): string => {
  const path = resolve(root, `.${decodeURIComponent(url.replace(/[?#].*/s, ''))}`);
  // The separator matters: without it a neighbouring folder such as dist/web-old would count as
  // inside root. The address / resolves to root itself, fails this test and gets index.html.
  const isThere = path.startsWith(root + sep) && existsSync(path) && statSync(path).isFile();
  return isThere ? path : join(root, 'index.html');
};

const compress = promisify(gzip);

const makeCompressed = async (path: string, compressed: string): Promise<void> => {
  // Written under a name of this process and renamed when complete, so no reader finds half a copy
  // under the final name.
  const unfinished = `${compressed}.${process.pid}`;
  await writeFile(unfinished, await compress(await readFile(path)));
  await rename(unfinished, compressed);
};

const underWay = new Map<string, Promise<void>>();

/** Compressed once for each export, not for each request: the copy stays beside the file. */
const readCompressed = async (path: string): Promise<Buffer> => {
  const compressed = `${path}.gz`;
  // A copy older than its file comes from an earlier export and is made again.
  const isFresh = existsSync(compressed) && statSync(compressed).mtimeMs >= statSync(path).mtimeMs;
  if (!isFresh) {
    // Nothing is awaited between this lookup and the set below, so two requests in one process
    // cannot both start compressing.
    const making = underWay.get(path) ?? makeCompressed(path, compressed);
    underWay.set(path, making);
    // The entry goes after a failure too, so that a later request tries again.
    await making.finally(() => underWay.delete(path));
  }
  return readFile(compressed);
};

const yearSeconds = 31536000;

/** A file whose name holds the hash of its content never changes. */
const cacheRule = (path: string): string =>
  /[-.][0-9a-f]{16,}\.\w+$/.test(path) ? `public, max-age=${yearSeconds}, immutable` : 'no-cache';

/** The application as it was exported for the browser. */
export const sendWebFile = async ({ url, headers }: FastifyRequest, reply: FastifyReply) => {
  const path = findFile(url);
  // findFile falls back to index.html without checking for it, so a missing file here means that
  // there is no export.
  if (!existsSync(path)) throw new Refusal(404, 'The application is not built yet: npm start does it');
  reply
    .type(types[extname(path)] ?? 'application/octet-stream')
    .header('cache-control', cacheRule(path))
    .header('vary', 'Accept-Encoding, Origin');
  if (!isText(path) || !/\bgzip\b/.test(headers['accept-encoding'] ?? ''))
    return reply.send(await readFile(path));
  return reply.header('content-encoding', 'gzip').send(await readCompressed(path));
};
