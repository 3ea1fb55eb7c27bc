import { createContext, use } from 'react';

/**
 * What a screen remembers while another one covers it: its drawing is taken down then, this stays, and goes with the
 * screen. The stack gives each screen its own.
 */
export const ScreenMemory = createContext<Map<string, unknown> | null>(null);

/** One value of it. Its change draws nothing anew. */
export const useScreenMemory = <Value>(name: string) => {
  const memory = use(ScreenMemory);
  return {
    recall: (): Value | undefined => memory?.get(name) as Value | undefined,
    keep: (value: Value | undefined): void => void memory?.set(name, value),
  };
};
