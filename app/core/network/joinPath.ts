import type { Query } from './HttpClient.types';

/** Servers and browsers climb up at "." and "..", even when the dots are encoded; encoded twice they stay text. */
const encodeSegment = (segment: string | number): string =>
  /^\.{1,2}$/.test(String(segment))
    ? String(segment).replaceAll('.', '%252E')
    : encodeURIComponent(String(segment));

/**
 * A fixed path followed by values, each of them one encoded segment:
 * `joinPath(RelativePathUrl.Place, id)`. Further fixed paths follow the result:
 * `joinPath(RelativePathUrl.RIUsers, id) + RelativePathUrl.RIContacts`.
 */
export const joinPath = (path: string, ...segments: (string | number)[]): string =>
  [path.replace(/\/$/, ''), ...segments.map(encodeSegment)].join('/');

/** Puts encoded values into a path with names in braces: `fillPath('/api/portal/{portalId}', { portalId })`. */
export const fillPath = (path: string, values: Readonly<Record<string, string | number>>): string =>
  path.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = values[name];
    return value === undefined ? placeholder : joinPath('', value).slice(1);
  });

const pairs = (key: string, value: unknown): string[] => {
  if (value === undefined || value === null) return [];
  if (Array.isArray(value)) return value.flatMap((item) => pairs(key, item));
  if (value instanceof Date) return [`${key}=${encodeURIComponent(value.toISOString())}`];
  if (typeof value === 'object') {
    return Object.entries(value).flatMap(([name, item]) =>
      pairs(`${key}[${encodeURIComponent(name)}]`, item),
    );
  }
  return [`${key}=${encodeURIComponent(String(value))}`];
};

/** Absent values are left out. */
const serializeQuery = (query: Query): string =>
  Object.entries(query)
    .flatMap(([key, value]) => pairs(encodeURIComponent(key), value))
    .join('&');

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
