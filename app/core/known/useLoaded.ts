import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '../store/useAppSelector';
import { createTurns } from '../utils/createTurns';
import { withTimeout } from '../utils/withTimeout';
import { readKnown } from './known';
import { patienceMs } from './learn';
import { onLateReturn, onSecondChance } from './onSecondChance';
import type { Known, LoadName } from './types';

/** What several places read, with a value from its slice. */
export const useKnown = <Value>(name: LoadName, value: Value): Known<Value> => {
  const load = useAppSelector((state) => readKnown(state, name, value).load);
  const isKnown = useAppSelector((state) => readKnown(state, name, value).value !== undefined);
  return { value: isKnown ? value : undefined, load };
};

/**
 * Asks anew by itself for what is on the screen: what has failed with the network and when the person returns, everything else
 * when they return after more than a minute.
 */
export const useRenewal = (hasFailed: boolean, ask: () => unknown): void => {
  const again = useEffectEvent(() => void ask());
  useEffect(() => (hasFailed ? onSecondChance : onLateReturn)(() => again()), [hasFailed]);
};

/** Runs when the person returns after more than a minute: what is on the screen may have changed since. */
export const useLateReturn = (work: () => unknown): void => useRenewal(false, work);

interface Loaded<Value> extends Known<Value> {
  /** For TRY AGAIN. */
  loadAgain: () => Promise<void>;
}

/**
 * Loads what only one screen shows: `useLoaded(async () => dataOf(await TravelApi.getTrip(id)), id)`. It asks at first and
 * whenever `subject` changes, and again by itself (`useRenewal`); a late answer for an older subject counts no more. `ask`
 * returns nothing when no service has answered. A spinner gives way to a failure after a while, and that to a late answer.
 */
export const useLoaded = <Value>(ask: () => Promise<Value | undefined>, subject = ''): Loaded<Value> => {
  const [latest, setLatest] = useState<Known<Value> & { subject: string }>();
  const [beginTurn] = useState(createTurns);
  const known: Known<Value> = latest?.subject === subject ? latest : { load: 'running' };

  const loadAgain = async (): Promise<void> => {
    const isNewest = beginTurn();
    /** Without a value nobody has answered: what was known before stays. */
    const keep = (value?: Value): void => {
      if (!isNewest()) return;
      setLatest((last) =>
        value === undefined
          ? { subject, load: 'failed', value: last?.subject === subject ? last.value : undefined }
          : { subject, load: 'done', value },
      );
    };
    const answer = ask().then(keep, () => keep());
    await withTimeout(answer, patienceMs).catch(() => keep());
  };
  const load = useEffectEvent(loadAgain);
  useEffect(() => {
    void load();
    return () => void beginTurn();
  }, [beginTurn, subject]);

  useRenewal(known.load === 'failed', loadAgain);
  return { value: known.value, load: known.load, loadAgain };
};
