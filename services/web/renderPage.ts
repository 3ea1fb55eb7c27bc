/*
 * Delivers the portal pages and what they load. renderPage puts facts as JSON into an HTML
 * template, for the page's script to read; sendPageFile answers for scripts, styles, fonts and
 * pictures, with findFile choosing the folder, as some of them belong to the application. Files
 * are read from disk at each request.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { FastifyReply } from 'fastify';

import { Refusal } from '../gateway/Refusal';

const pages = join(__dirname, '../pages');
const application = join(__dirname, '../../app');

const types: Record<string, string> = {
  js: 'text/javascript; charset=utf-8',
  css: 'text/css; charset=utf-8',
  png: 'image/png',
  ttf: 'font/ttf',
};

/** The pages wear the application's letters and its brands' pictures. */
const findFile = (name: string, ending: string): string => {
  if (name === 'pageBridge.js') return join(application, 'platform/browser', name);
  if (ending === 'ttf') return join(application, 'assets/fonts', name);
  if (ending !== 'png') return join(pages, name);
  const [brand = '', part] = name.slice(0, -4).split('-');
  if (!part) return join(application, 'assets/brands', brand, 'icon.png');
  const word = brand.charAt(0).toUpperCase() + brand.slice(1);
  return join(application, 'assets/images', `${word}LoginLogo@2x.png`);
};

/** A portal page with what its script has to know. */
export const renderPage = async (reply: FastifyReply, name: string, facts: object) => {
  const html = await readFile(join(pages, `${name}.html`), 'utf8');
  // A closing script tag inside a value would end the element early. JSON.parse turns the escape
  // back into the same sign.
  const json = JSON.stringify(facts).replace(/</g, '\\u003c');
  const script = `<script type="application/json" id="facts">${json}</script>`;
  // The script goes in through a function, because a replacement string would give dollar patterns
  // in the facts a meaning of their own.
  return reply
    .type('text/html; charset=utf-8')
    .header('cache-control', 'no-store')
    .send(html.replace('<!-- page facts -->', () => script));
};

/** Scripts, styles and pictures of the portal pages. */
export const sendPageFile = async (reply: FastifyReply, name: string) => {
  const ending = name.split('.').at(-1) ?? '';
  const type = types[ending];
  // Unknown endings, and names with a slash or other unusual signs, end in 404 before the disk is
  // read.
  if (!type || !/^[\w.-]+$/.test(name)) throw new Refusal(404, 'No such file');
  const content = await readFile(findFile(name, ending)).catch(() => undefined);
  if (!content) throw new Refusal(404, 'No such file');
  return reply.type(type).header('cache-control', 'no-cache').send(content);
};
