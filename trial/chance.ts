export interface Chance {
  between(least: number, most: number): number;
  happens(share: number): boolean;
  pick<Item>(list: readonly Item[]): Item;
  /** By weight: { often: 5, seldom: 1 }. */
  pickKey<Key extends string>(weights: Partial<Record<Key, number>>): Key;
  /** Dice of their own, so that more throws by one of them change nothing for the others. */
  fork(): Chance;
}

/** Chance that repeats itself: the same seed throws the same dice (mulberry32). */
export const createChance = (seed: number): Chance => {
  let state = seed >>> 0;
  const next = (): number => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const pick = <Item>(list: readonly Item[]): Item => list[Math.floor(next() * list.length)] as Item;
  return {
    pick,
    between: (least, most) => least + next() * (most - least),
    happens: (share) => next() < share,
    pickKey: <Key extends string>(weights: Partial<Record<Key, number>>): Key => {
      const names = Object.keys(weights) as Key[];
      let rest = next() * names.reduce((sum, name) => sum + Number(weights[name]), 0);
      return names.find((name) => (rest -= Number(weights[name])) < 0) ?? pick(names);
    },
    fork: () => createChance(Math.floor(next() * 2 ** 32)),
  };
};
