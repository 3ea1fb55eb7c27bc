import { isRecord, withoutNulls } from './readRecord';
import { isCallable } from './toDialable';

/** Brings a body into shape; nothing for one that lacks what its users count on. A reply without a body is `undefined`. */
export type Read<Data> = (body: unknown) => Data | undefined;

type Fields<Data> = { readonly [Key in keyof Data]?: Read<NonNullable<Data[Key]>> };

const readFields = <Data extends object>(fields: Fields<Data>, body: Readonly<Record<string, unknown>>) =>
  Object.fromEntries(
    Object.entries<Read<unknown> | undefined>(fields).map(([key, read]) => [key, read?.(body[key])]),
  );

/**
 * A record. Without one of the needed fields there is none; another field that makes no sense is left out, and what has
 * no reader passes as it came: `record<Person>({ id: text }, { age: number })`.
 */
export const record =
  <Data extends object>(needed: Fields<Data>, others: Fields<NoInfer<Data>> = {}): Read<Data> =>
  (body) => {
    if (!isRecord(body)) return undefined;
    const known = readFields(needed, body);
    if (Object.values(known).includes(undefined)) return undefined;
    return withoutNulls({ ...body, ...readFields(others, body), ...known }) as Data;
  };

/** Services send null, or nothing at all, for an empty list. A row that makes no sense is left out and spoils no other. */
export const list =
  <Item>(read: Read<Item>): Read<Item[]> =>
  (body) => {
    if (body === undefined || body === null) return [];
    return Array.isArray(body) ? body.flatMap((row) => read(row) ?? []) : undefined;
  };

/** A text that says something, also where the service sends a number. */
export const text: Read<string> = (body) =>
  (typeof body === 'string' && body !== '') || typeof body === 'number' ? String(body) : undefined;

/** One that can be called, as it is written: nobody is left with a button that dials nothing. */
export const phoneNumber: Read<string> = (body) => {
  const written = text(body);
  return written && isCallable(written) ? written : undefined;
};

export const number: Read<number> = (body) =>
  typeof body === 'number' && Number.isFinite(body) ? body : undefined;

/** A number, also where the service writes it as a text. */
export const numeric: Read<number> = (body) => {
  const written = text(body)?.trim();
  return written ? number(Number(written)) : undefined;
};

/** Who writes the two degrees of a place in the wrong order may name one beyond a pole: no map can go there. */
export const degreesNorth: Read<number> = (body) => {
  const degrees = numeric(body);
  return degrees !== undefined && Math.abs(degrees) <= 90 ? degrees : undefined;
};

/** Some services send 1 and 0, and some send any of these as a text. */
export const flag: Read<boolean> = (body) => {
  const written = String(body).toLowerCase();
  if (written === 'true' || written === 'false') return written === 'true';
  const digit = numeric(body);
  return digit === undefined ? undefined : digit !== 0;
};

/** An empty list names no error, nor does a record like `{ code: 0, message: '' }`. */
const namesError = (value: unknown): boolean =>
  typeof value === 'object' ? Object.values(value ?? {}).some(namesError) : Boolean(value);

/** For requests that only want to be taken. A body that names an error leaves open whether they were. */
export const nothing: Read<true> = (body) =>
  isRecord(body) && (namesError(body.error) || namesError(body.errors)) ? undefined : true;

/** A record that holds something: an empty one says neither that there is none, nor what there is. */
export const filled =
  <Data>(read: Read<Data>): Read<Data> =>
  (body) =>
    isRecord(body) && Object.keys(body).length > 0 ? read(body) : undefined;

/** Null where the service says that it has none: by a null, or by an answer without a body. */
export const orNone =
  <Data>(read: Read<Data>): Read<Data | null> =>
  (body) =>
    body === undefined || body === null || body === '' ? null : read(body);
