import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '../store/useAppSelector';
import { createTurns } from '../utils/createTurns';
import { readKnown } from './known';
import { onSecondChance } from './onSecondChance';
import type { Known, LoadName } from './types';

/** What several places read, with a value from its slice. */
export const useKnown = <Value>(name: LoadName, value: Value): Known<Value> => {
  const load = useAppSelector((state) => readKnown(state, name, value).load);
  const isKnown = useAppSelector((state) => readKnown(state, name, value).value !== undefined);
  return { value: isKnown ? value : undefined, load };
};

interface Loaded<Value> extends Known<Value> {
  /** For TRY AGAIN. */
  loadAgain: () => Promise<void>;
}

/**
 * Loads what only one screen shows: `useLoaded(async () => dataOf(await TravelApi.getTrip(id)), id)`. It asks at first and
 * whenever `subject` changes; a late answer for an older subject counts no more. What failed is asked again by itself, with
 * the network and when the person returns. `ask` returns nothing when no service has answered.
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

  const hasFailed = known.load === 'failed';
  useEffect(
    () => (hasFailed ? onSecondChance(() => void loadByItself().then(keepLate)) : undefined),
    [hasFailed],
  );
  return { value: known.value, load: known.load, loadAgain: () => load().then(keep) };
};
