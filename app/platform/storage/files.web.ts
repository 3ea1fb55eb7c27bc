import { addressOnShelf, putOnShelf } from '../browser/fileShelf';
import { recordEvent } from '../browser/phoneEvents';
import type { Files, UploadRequest } from './files.types';
import { checkFileName, untilAccepted } from './fileTransfer';

/** A browser sends its own cookies and refuses that header. */
const withoutCookie = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'cookie'));

const send = async ({ url, path, field, mimeType, headers }: UploadRequest): Promise<Response> => {
  const content = await (await fetch(path)).blob();
  const body = new FormData();
  body.append(field, new Blob([content], { type: mimeType }), path.split('/').at(-1));
  return fetch(url, { method: 'POST', headers, body });
};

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
  exists: (path) =>
    fetch(path).then(
      ({ ok }) => ok,
      () => false,
    ),
  upload: (request) => untilAccepted(() => send(request)),
};
