/*
 * Serves the stored files by id: the content, the name alone as metadata, and a preview. Each
 * route first goes through requireFile, which checks the bearer token and looks the file up in the
 * store. For content, sendFile then picks a maker by the ending of the name and generates the
 * bytes for that request, because the store holds no content.
 */
import type { FastifyPluginAsync, FastifyReply, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { StoredFile } from './files.data';
import { documentLines, meetingPointDrawing } from './files.data';
import { makeDocx } from './makeDocx';
import { makePdf } from './makePdf';

interface Asked {
  Params: { id: string };
}

// Loaded when it is first needed: it is large, and few tests look at pictures.
const drawPicture = async (drawing: string): Promise<Buffer> => {
  const { default: sharp } = await import('sharp');
  return sharp(Buffer.from(drawing)).jpeg().toBuffer();
};

/**
 * Keyed by the ending of a name. Each make is a function, so nothing is drawn or packed until
 * somebody asks for it.
 */
const contents: Record<string, { type: string; make: () => Buffer | Promise<Buffer> }> = {
  pdf: { type: 'application/pdf', make: () => makePdf(documentLines) },
  jpg: { type: 'image/jpeg', make: () => drawPicture(meetingPointDrawing) },
  docx: {
    type: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
    make: () => makeDocx(documentLines),
  },
};

const requireFile = (store: Store, request: FastifyRequest<Asked>): StoredFile => {
  // The identity check comes before the lookup; after it an unknown id ends in 404 and a forbidden
  // file in 403.
  requireIdentity(store, readBearer(request as FastifyRequest));
  const file = store.collections.files.find(({ id }) => id === request.params.id);
  if (!file) throw new Refusal(404, 'The file is gone');
  if (file.forbidden) throw new Refusal(403, 'Not for this person');
  return file;
};

const sendFile = async (reply: FastifyReply, name: string) => {
  // The part after the last dot counts: plan.docx gives docx. An ending without an entry in
  // contents ends in 404.
  const content = contents[name.split('.').at(-1) ?? ''];
  if (!content) throw new Refusal(404, 'The file is gone');
  return reply
    .type(content.type)
    .header('content-disposition', `inline; filename="${name}"`)
    .send(await content.make());
};

export const fileRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/:id', async (request, reply) => sendFile(reply, requireFile(store, request).name));
    server.get<Asked>('/:id/metadata', async (request) => ({
      data: { name: requireFile(store, request).name },
    }));
    server.get<Asked>('/:id/preview', async (request, reply) => {
      const { name } = requireFile(store, request);
      // The added ending makes photo.jpg into photo.jpg.pdf, so every preview is the PDF of
      // documentLines, whatever kind the file itself has.
      return sendFile(reply, `${name}.pdf`);
    });
  };
