import type { DownloadRequest } from './files.types';

type Source = Pick<DownloadRequest, 'url' | 'headers'>;

type Look = (
  url: string,
  options: { method: 'HEAD'; headers: Record<string, string>; redirect: 'manual' },
) => Promise<Pick<Response, 'status' | 'headers'>>;

const mostSteps = 5;

/**
 * Where a download really lies. What fetches files follows redirects by itself and takes all headers along: another host
 * than the first one gets nothing of the person.
 */
export const findSource = async (look: Look, { url, headers }: Source, step = 0): Promise<Source> => {
  if (Object.keys(headers).length === 0 || step === mostSteps) return { url, headers };
  const reply = await look(url, { method: 'HEAD', headers, redirect: 'manual' });
  const target = reply.status >= 300 && reply.status < 400 && reply.headers.get('location');
  if (!target) return { url, headers };
  const next = new URL(target, url);
  const isSameHost = next.origin === new URL(url).origin;
  return findSource(look, { url: next.href, headers: isSameHost ? headers : {} }, step + 1);
};
