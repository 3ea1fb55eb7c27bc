import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyReply } from 'fastify';

import { Refusal } from '../gateway/Refusal';

const pages = join(__dirname, '../pages');
const bridge = join(__dirname, '../../app/platform/browser/pageBridge.js');

const types: Record<string, string> = {
  js: 'text/javascript; charset=utf-8',
  css: 'text/css; charset=utf-8',
  svg: 'image/svg+xml',
};

/** A portal page with what its script has to know. */
export const renderPage = async (reply: FastifyReply, name: string, facts: object) => {
  const html = await readFile(join(pages, `${name}.html`), 'utf8');
  const json = JSON.stringify(facts).replace(/</g, '\\u003c');
  const script = `<script type="application/json" id="facts">${json}</script>`;
  return reply
    .type('text/html; charset=utf-8')
    .header('cache-control', 'no-store')
    .send(html.replace('<!-- page facts -->', () => script));
};

/** Scripts, styles and pictures of the portal pages. */
export const sendPageFile = async (reply: FastifyReply, name: string) => {
  const type = types[name.split('.').at(-1) ?? ''];
  if (!type || !/^[\w.]+$/.test(name)) throw new Refusal(404, 'No such file');
  const content = await readFile(name === 'pageBridge.js' ? bridge : join(pages, name)).catch(
    () => undefined,
  );
  if (!content) throw new Refusal(404, 'No such file');
  return reply.type(type).header('cache-control', 'no-cache').send(content);
};
