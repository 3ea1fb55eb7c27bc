/** A record as a service has sent it: nobody has looked at its fields yet. */
export type RawRecord = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is RawRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The records of a list. Anything else, in it or in its place, counts as nothing. */
export const recordsOf = (value: unknown): RawRecord[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];

/** A record without its empty fields: services leave out what they don't know, or send null for it. */
export const withoutNulls = <Value>(value: Value): Value => {
  const isKnown = (part: unknown): boolean => part !== null && part !== undefined;
  if (Array.isArray(value)) return value.filter(isKnown).map(withoutNulls) as Value;
  if (!isRecord(value)) return value;
  const known = Object.entries(value).filter(([, field]) => isKnown(field));
  return Object.fromEntries(known.map(([key, field]) => [key, withoutNulls(field)])) as Value;
};

/** A text, also where the service sends a number. Anything else is an empty one. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
