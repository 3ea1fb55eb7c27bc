import type { UnknownAction } from 'redux';

import { secureStorage } from '../../platform/storage/secureStorage';
import { StorageKeys } from '../config/StorageKeys';
import { readStoredJson } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import type { RootState } from '../store/types';
import { attempt } from '../utils/attempt';
import { createLock } from '../utils/createLock';

interface KeptFact<Value> {
  /** Undefined while nobody knows: the phone keeps what it knew before. */
  read: (state: RootState) => Value | undefined;
  /** Puts it back into its slice. */
  restore: (value: Value) => UnknownAction;
}

/** What an area keeps, by names of its own. `keep` makes each entry, so that both halves speak of the same value. */
export type KeptFacts = Readonly<Record<string, KeptFact<unknown>>>;

export const keep = <Value>(fact: KeptFact<Value>): KeptFact<unknown> => fact as KeptFact<unknown>;

interface Stored {
  /** Whose it is: nobody else gets it. */
  accountId: string;
  values: Readonly<Record<string, unknown>>;
}

let facts: KeptFacts = {};
/** What lies on the phone. Nothing is written before it was read. */
let stored: Stored | undefined;
/** What lies on the phone, as it was written; undefined where nobody can be sure. */
let writtenText: string | undefined;
const lock = createLock();

const readFacts = (state: RootState): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(facts)
      .map(([name, fact]) => [name, fact.read(state)])
      .filter(([, value]) => value !== undefined),
  );

const write = async (next: Stored): Promise<void> => {
  stored = next;
  await lock.run(async () => {
    const text = JSON.stringify(next);
    // Most answers only say again what is known.
    if (stored !== next || text === writtenText) return;
    const isWritten = await attempt('KNOWN', () => secureStorage.set(StorageKeys.KNOWN, text));
    writtenText = isWritten ? text : undefined;
  });
};

const keepChanges = (): void => {
  const state = currentStore.getState();
  if (!stored || state.sentReducer.accountId !== stored.accountId) return;
  const { accountId, values } = stored;
  const changed = Object.entries(readFacts(state)).filter(([name, value]) => value !== values[name]);
  if (changed.length > 0) void write({ accountId, values: { ...values, ...Object.fromEntries(changed) } });
};

/**
 * What the services have said of a person, and they need when no service answers: the number for help, whether they hide,
 * where they have checked in. It lies on the phone by account, and follows the slices that hold it.
 */
export const keptFacts = {
  /** The start-up hands over the areas' facts, when the store is there. */
  fill: (all: KeptFacts): void => {
    facts = all;
    stored = undefined;
    currentStore.subscribe(keepChanges);
  },
  /** Brings it into the store, before the first screen and after a sign-in. What somebody else has left is dropped. */
  restore: async (accountId: string): Promise<void> => {
    const found = await lock.run(async () => {
      const read = await readStoredJson<Stored>(StorageKeys.KNOWN, secureStorage);
      writtenText = JSON.stringify(read);
      return read;
    });
    const values = found?.accountId === accountId ? found.values : {};
    const known = readFacts(currentStore.getState());
    Object.entries(facts).forEach(([name, fact]) => {
      if (name in values && known[name] === undefined) currentStore.dispatch(fact.restore(values[name]));
    });
    stored = { accountId, values };
    keepChanges();
  },
  /** A person who leaves by their own wish leaves nothing behind. */
  forget: async (): Promise<void> => {
    stored = undefined;
    await lock.run(async () => {
      writtenText = undefined;
      await secureStorage.remove(StorageKeys.KNOWN);
    });
  },
};
