import { addressOnShelf, putOnShelf } from '../browser/fileShelf';
import { recordEvent } from '../browser/phoneEvents';
import type { Files, UploadRequest } from './files.types';
import { checkFileName, untilAccepted } from './fileTransfer';

/** A browser sends its own cookies and refuses that header. */
const withoutCookie = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'cookie'));

/** A picture's address ends with the page. What is to be sent lies here, too. */
const openOutbox = (): Promise<Cache> => caches.open('outbox');

const keyOf = (path: string): string => `/outbox/${encodeURIComponent(path)}`;

const readFile = async (path: string): Promise<Blob | undefined> => {
  const found = await fetch(path).catch(async () => (await openOutbox()).match(keyOf(path)));
  return found?.ok ? found.blob() : undefined;
};

const send = (content: Blob, { url, path, field, mimeType, headers }: UploadRequest): Promise<Response> => {
  const body = new FormData();
  body.append(field, new Blob([content], { type: mimeType }), path.split('/').at(-1));
  return fetch(url, { method: 'POST', headers, body });
};

const reach = (path: string): Promise<Response | undefined> =>
  fetch(path).catch(() => caches.match(keyOf(path)));

export const files: Files = {
  download: async ({ url, name, headers, folder }) => {
    const path = `/${folder}/${checkFileName(name)}`;
    const reply = await fetch(url, {
      headers: withoutCookie(headers),
      credentials: 'include',
      cache: 'no-store',
    });
    if (!reply.ok) throw new Error(`The download was answered with ${reply.status}`);
    putOnShelf(path, await reply.blob());
    return path;
  },
  open: async (path) =>
    recordEvent('file', path.split('/').at(-1) ?? path, { address: addressOnShelf(path) }),
  exists: async (path) => (await readFile(path).catch(() => undefined)) !== undefined,
  keepForLater: async (paths) => {
    const outbox = await openOutbox();
    for (const path of paths) {
      const content = await readFile(path);
      if (content) await outbox.put(keyOf(path), new Response(content));
    }
  },
  forgetKept: async () => void (await caches.delete('outbox')),
  keep: async (purpose, paths) => {
    const box = await caches.open(`kept-${purpose}`);
    const keys = new Set(paths.map(keyOf));
    for (const { url } of await box.keys()) if (!keys.has(new URL(url).pathname)) await box.delete(url);
    for (const path of paths) {
      const content = (await box.match(keyOf(path))) ? undefined : await reach(path);
      if (content?.ok) await box.put(keyOf(path), content);
    }
  },
  find: async (path) => {
    const isThere = await fetch(path).then(
      ({ ok }) => ok,
      () => false,
    );
    if (isThere) return path;
    const kept = await caches.match(keyOf(path));
    return kept && URL.createObjectURL(await kept.blob());
  },
  upload: async (request) => {
    const content = await readFile(request.path);
    if (!content) throw new Error('No such file');
    await untilAccepted(() => send(content, request));
    // Without an outbox there is nothing to take out.
    await openOutbox().then(
      (outbox) => outbox.delete(keyOf(request.path)),
      () => undefined,
    );
  },
};
