export type Listener<T> = (value: T) => void;

/** Listeners that are told one after the other; `listen` returns the remover. */
export const createSignal = <T = void>() => {
  const listeners = new Set<Listener<T>>();
  return {
    listen: (listener: Listener<T>) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: (value: T) => [...listeners].forEach((listener) => listener(value)),
    count: () => listeners.size,
  };
};
