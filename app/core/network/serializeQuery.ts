import type { Query } from './HttpClient.types';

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
export const serializeQuery = (query: Query): string =>
  Object.entries(query)
    .flatMap(([key, value]) => pairs(encodeURIComponent(key), value))
    .join('&');
