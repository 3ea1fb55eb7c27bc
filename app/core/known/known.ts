import type { RootState } from '../store/types';
import { unasked } from './knownReducer';
import type { Known, LoadName, LoadState } from './types';

/** Null and an empty list say that there is none. */
export const isNone = (value: unknown): boolean =>
  value === undefined || value === null || (Array.isArray(value) && value.length === 0);

/** Joins a value of some slice to what is known of it. What lies on the phone already counts before any answer. */
export const readKnown = <Value>(state: RootState, name: LoadName, value: Value): Known<Value> => {
  const { load, isKnown } = state.knownReducer[name] ?? unasked;
  return { value: isKnown || !isNone(value) ? value : undefined, load };
};

const joinLoads = (loads: readonly LoadState[]): LoadState => {
  if (loads.every((load) => load === 'done')) return 'done';
  // Who is still asked may settle what a failure leaves open.
  if (loads.includes('running')) return 'running';
  return loads.includes('failed') ? 'failed' : 'unasked';
};

/** One list from several services. It is empty only when all of them have said so. */
export const joinKnown = <Item>(...parts: readonly Known<readonly Item[]>[]): Known<readonly Item[]> => {
  const items = parts.flatMap(({ value = [] }) => value);
  const isWhole = parts.every(({ value }) => value !== undefined);
  const load = joinLoads(parts.map((part) => part.load));
  return { value: isWhole || items.length > 0 ? items : undefined, load };
};
