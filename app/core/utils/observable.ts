/*
 * Keeps one value in a closure and tells listeners of changes; useObservable renders a component
 * again through useSyncExternalStore.
 */
import { useSyncExternalStore } from 'react';

/** A value outside the store that tells when it changes. */
export const createObservable = <Value>(initial: Value) => {
  let current = initial;
  const listeners = new Set<() => void>();
  return {
    get: (): Value => current,
    set: (value: Value): void => {
      // An object changed in place is still the same value and wakes nobody.
      if (value === current) return;
      // Stored before the listeners run, because they read it through get.
      current = value;
      listeners.forEach((listener) => listener());
    },
    subscribe: (listener: () => void): (() => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};

type Observable<Value> = ReturnType<typeof createObservable<Value>>;

export const useObservable = <Value>({ subscribe, get }: Observable<Value>): Value =>
  useSyncExternalStore(subscribe, get);
