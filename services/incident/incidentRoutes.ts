import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync } from 'fastify';

import { clock } from '../gateway/clock';
import { number, record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { requireAccount } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { listPhotos } from './listPhotos';
import type { Incident } from './state';

interface NewIncident {
  title: string;
  details: string;
  sentrelAddress: { latitude: number; longitude: number };
  sentrelAddressInfo: string;
  sentrelAddressDetail?: string;
}

interface Page {
  MaximumNumber: number;
  /** 100-nanosecond intervals since 1601: the page begins with what was created before. */
  Offset?: number;
}

const newIncident = record({
  title: { ...text, pattern: '\\S' },
  details: { ...text, pattern: '\\S' },
  sentrelAddress: record({ latitude: number, longitude: number }),
  sentrelAddressInfo: text,
  numberOfPhotos: number,
});

const describe = (store: Store, { accountId: _own, ...incident }: Incident) => ({
  ...incident,
  photos: listPhotos(store, incident.id),
});

const create = (store: Store, { id: accountId }: Account, asked: NewIncident): Incident => {
  const { title, details, sentrelAddress, sentrelAddressInfo, sentrelAddressDetail = '' } = asked;
  const { latitude, longitude } = sentrelAddress;
  const incident = {
    id: randomUUID(),
    accountId,
    title,
    details,
    createdTime: new Date(clock.now()).toISOString(),
    sentrelAddress: { latitude, longitude, fullFormattedAddress: sentrelAddressInfo },
    sentrelAddressDetail,
  };
  store.collections.incidents.push(incident);
  store.tellChange();
  return incident;
};

const requireIncident = (store: Store, account: Account, id: string): Incident => {
  const found = store.collections.incidents.find((each) => each.id === id && each.accountId === account.id);
  if (!found) throw new Refusal(404, 'No such incident');
  return found;
};

const filetimeOf = ({ createdTime }: Incident): number =>
  Date.parse(createdTime) * 10000 + 116444736000000000;

const listPage = (store: Store, account: Account, { MaximumNumber, Offset = Infinity }: Page) =>
  store.collections.incidents
    .filter((each) => each.accountId === account.id && filetimeOf(each) < Offset)
    .sort((a, b) => b.createdTime.localeCompare(a.createdTime))
    .slice(0, MaximumNumber)
    .map((each) => describe(store, each));

/** The file in the one field of a form. */
const readUpload = async (body: unknown, type = ''): Promise<Buffer> => {
  const form = await new Response(body as Buffer<ArrayBuffer>, { headers: { 'content-type': type } })
    .formData()
    .catch(() => undefined);
  const file = (form as unknown as Map<string, unknown> | undefined)?.get('uploaded_media');
  if (!(file instanceof Blob) || !file.size) throw new Refusal(400, 'No photo in "uploaded_media"');
  return Buffer.from(await file.arrayBuffer());
};

const drawThumbnail = async (photo: Buffer): Promise<Buffer> => {
  const { default: sharp } = await import('sharp');
  return sharp(photo).rotate().resize(300, 300, { fit: 'cover' }).jpeg().toBuffer();
};

export const incidentRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.post<{ Body: NewIncident }>('/', takes(newIncident), async (request) => ({
      result: describe(store, create(store, requireAccount(store, request), request.body)),
    }));
    server.post<{ Body: Page }>(
      '/getMySentrels',
      takes(record({ MaximumNumber: number })),
      async (request) => ({
        result: { items: listPage(store, requireAccount(store, request), request.body) },
      }),
    );
    server.get<{ Params: { id: string } }>('/:id', async (request) => ({
      result: describe(store, requireIncident(store, requireAccount(store, request), request.params.id)),
    }));
    // A photo that comes again takes the place of the first one.
    server.post<{ Params: { id: string; index: string } }>('/photos/:id/:index', async (request) => {
      const { id: incidentId } = requireIncident(store, requireAccount(store, request), request.params.id);
      const index = Number(request.params.index);
      const content = await readUpload(request.body, request.headers['content-type']);
      const others = store.incidentPhotos.filter(
        (photo) => photo.incidentId !== incidentId || photo.index !== index,
      );
      store.incidentPhotos = [...others, { id: randomUUID(), incidentId, index, content }];
      store.tellChange();
      return { result: true };
    });
    // Picture views send no token: who knows the id may look.
    server.get<{ Params: { id: string } }>('/photos/:id/thumbnail', async (request, reply) => {
      const photo = store.incidentPhotos.find(({ id }) => id === request.params.id);
      if (!photo) throw new Refusal(404, 'No such photo');
      return reply.type('image/jpeg').send(await drawThumbnail(photo.content));
    });
  };
