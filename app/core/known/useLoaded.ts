import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '../store/useAppSelector';
import { createTurns } from '../utils/createTurns';
import { readKnown } from './known';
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

interface Loaded<Value> extends Known<Value> {
  /** For TRY AGAIN. */
  loadAgain: () => Promise<void>;
}

/**
 * Loads what only one screen shows: `useLoaded(async () => dataOf(await TravelApi.getTrip(id)), id)`. It asks at first and
 * whenever `subject` changes, and again by itself (`useRenewal`); a late answer for an older subject counts no more. `ask`
 * returns nothing when no service has answered.
 */
export const useLoaded = <Value>(ask: () => Promise<Value | undefined>, subject = ''): Loaded<Value> => {
  const [latest, setLatest] = useState<Known<Value> & { subject: string }>();
  const [beginTurn] = useState(createTurns);
  const known: Known<Value> = latest?.subject === subject ? latest : { load: 'running' };

  const load = async () => {
    const isNewest = beginTurn();
    const value = await ask().catch(() => undefined);
    return { isNewest, answer: { subject, value, load: value === undefined ? 'failed' : 'done' } as const };
  };
  const keep = ({ isNewest, answer }: Awaited<ReturnType<typeof load>>): void => {
    if (isNewest()) setLatest(answer.load === 'done' ? answer : { ...answer, value: known.value });
  };
  const loadByItself = useEffectEvent(load);
  const keepLate = useEffectEvent(keep);
  useEffect(() => {
    void loadByItself().then(keepLate);
    return () => void beginTurn();
  }, [beginTurn, subject]);

  const loadAgain = () => load().then(keep);
  useRenewal(known.load === 'failed', loadAgain);
  return { value: known.value, load: known.load, loadAgain };
};
