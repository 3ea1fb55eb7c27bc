import { createContext, use, useState } from 'react';

type Values = Map<string, unknown>;

interface Memory {
  /** For the time after another screen has covered this one: its drawing is taken down then. */
  kept: Values;
  /** From the time before that. Each value is told once: a list that begins anew later begins at its top. */
  former: Values;
}

/** A screen that begins with what it has kept. */
export const remember = (kept: Values): Memory => ({ kept, former: new Map(kept) });

/** What a screen remembers while another one covers it. The stack creates one for each screen, which goes with it. */
export const ScreenMemory = createContext<Memory>(remember(new Map()));

/** One value of what a screen remembers. */
export interface KeptValue<Value> {
  recall(): Value | undefined;
  keep(value: Value | undefined): void;
}

/** Its change draws nothing anew. */
export const useScreenMemory = <Value>(name: string): KeptValue<Value> => {
  const { kept, former } = use(ScreenMemory);
  return {
    recall: (): Value | undefined => {
      const value = former.get(name);
      former.delete(name);
      return value as Value | undefined;
    },
    keep: (value: Value | undefined): void => void kept.set(name, value),
  };
};

/** State that begins with what it was when another screen covered this one. */
export const useKeptState = <Value>(name: string, begin: () => Value) => {
  const { recall, keep } = useScreenMemory<Value>(name);
  const [value, setValue] = useState(() => recall() ?? begin());
  const change = (next: Value): void => {
    keep(next);
    setValue(next);
  };
  return [value, change] as const;
};
