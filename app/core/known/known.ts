/** How far the last question to a service has got. */
export type LoadState = 'unasked' | 'running' | 'failed' | 'done';

/**
 * What the application knows of something that a service has to tell. "There is none" is a value: null, or an empty list.
 * The counterpart of `core/sent`, which knows what the person has told the services.
 */
export interface Known<Value> {
  /** The last answer. It stays while a newer one is awaited or has failed; absent: nobody knows. */
  readonly value?: Value;
  readonly load: LoadState;
}

/** An empty list and null say that there is none. */
export const isNone = (value: unknown): boolean =>
  value === undefined || value === null || (Array.isArray(value) && value.length === 0);

const joinLoads = (loads: readonly LoadState[]): LoadState => {
  if (loads.every((load) => load === 'done')) return 'done';
  // Who is still asked may change what a failure leaves open.
  if (loads.includes('running')) return 'running';
  return loads.includes('failed') ? 'failed' : 'unasked';
};

/** One list from several services. It is empty only when all of them have said so. */
export const joinKnown = <Item>(...parts: readonly Known<readonly Item[]>[]): Known<readonly Item[]> => {
  const items = parts.flatMap(({ value = [] }) => value);
  const isWhole = parts.every(({ value }) => value !== undefined);
  return { value: isWhole || items.length > 0 ? items : undefined, load: joinLoads(parts.map(({ load }) => load)) };
};
