import type { Query } from './HttpClient.types';
import { serializeQuery } from './serializeQuery';

const isWholeAddress = (path: string): boolean => /^[a-z][a-z\d+.-]*:\/\//i.test(path);

const joinWithOneSlash = (base: string, path: string): string =>
  path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;

/** The address of a request. A path that is a whole address stands for itself. */
export const joinUrl = (base: string, path: string, query: Query = {}): string => {
  const address = isWholeAddress(path) ? path : joinWithOneSlash(base, path);
  const text = serializeQuery(query);
  if (!text) return address;
  if (address.endsWith('?')) return address + text;
  return `${address}${address.includes('?') ? '&' : '?'}${text}`;
};
