/** A record as a service has sent it: nobody has looked at its fields yet. */
export type RawRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is RawRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The records of a list. Anything else, in it or in its place, counts as nothing. */
export const recordsOf = (value: unknown): RawRecord[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];

/** A text, also where the service sends a number. Anything else is an empty one. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
