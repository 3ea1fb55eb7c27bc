import type { FastifyInstance } from 'fastify';

import { Refusal } from './Refusal';

const parseJson = (text: string): unknown => {
  if (!text.trim()) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'The body is not JSON');
  }
};

/** The parts of a body that a route counts on, in JSON Schema. Without them it answers 400. */
export const takes = (body: object) => ({ schema: { body } });
export const record = (fields: Record<string, object>) => ({
  type: 'object',
  required: Object.keys(fields),
  properties: fields,
});
export const list = (items: object) => ({ type: 'array', items });
export const text = { type: 'string' };
export const number = { type: 'number' };

/** Clients name JSON as the type of every request, also of those without a body. */
export const readBodies = (server: FastifyInstance): void => {
  server.removeAllContentTypeParsers();
  const asText = { parseAs: 'string' } as const;
  server.addContentTypeParser('application/json', asText, async (_: unknown, text: string) =>
    parseJson(text),
  );
  server.addContentTypeParser('application/x-www-form-urlencoded', asText, async (_: unknown, text: string) =>
    Object.fromEntries(new URLSearchParams(text)),
  );
  server.addContentTypeParser('*', { parseAs: 'buffer' }, async (_: unknown, content: Buffer) => content);
};
