import { addressOnShelf, putOnShelf } from '../browser/fileShelf';
import { recordEvent } from '../browser/phoneEvents';
import { openFile, sealFile } from '../browser/secretBox';
import { checkFileName } from './checkFileName';
import type { Files, UploadRequest } from './files.types';

/** A browser sends its own cookies and refuses that header. */
const withoutCookie = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'cookie'));

const send = (content: Blob, { url, path, field, mimeType, headers }: UploadRequest): Promise<Response> => {
  const body = new FormData();
  body.append(field, new Blob([content], { type: mimeType }), path.split('/').at(-1));
  return fetch(url, { method: 'POST', headers, body });
};

/** A picture's address ends with the page. What is kept of it lies under a path of its own. */
const keyOf = (path: string): string => `/kept/${encodeURIComponent(path)}`;

const readKept = async (path: string): Promise<Blob | undefined> => {
  const kept = await caches.match(keyOf(path));
  return kept && openFile(keyOf(path), await kept.blob()).catch(() => undefined);
};

const readFile = (path: string): Promise<Blob | undefined> =>
  fetch(path).then(
    (found) => found.blob(),
    () => readKept(path),
  );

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
  // They last as long as the page, and never lie on a disk.
  close: () => Promise.resolve(),
  keep: async (purpose, paths) => {
    const box = await caches.open(`kept-${purpose}`);
    const keys = paths.map(keyOf);
    for (const path of paths) {
      const content = (await box.match(keyOf(path))) ? undefined : await readFile(path);
      if (content) await box.put(keyOf(path), new Response(await sealFile(keyOf(path), content)));
    }
    for (const { url } of await box.keys()) if (!keys.includes(new URL(url).pathname)) await box.delete(url);
  },
  find: async (path) => {
    const isThere = await fetch(path).then(
      ({ ok }) => ok,
      () => false,
    );
    if (isThere) return path;
    const kept = await readKept(path);
    return kept && URL.createObjectURL(kept);
  },
  upload: async (request) => {
    const content = await fetch(request.path).then((found) => found.blob());
    const reply = await send(content, request);
    return { status: reply.status, data: await reply.text() };
  },
};
