import { useEffect, useState } from 'react';

import { phoneClock } from './applicationTimers';
import type { Listener } from './createSignal';

/** The last value told, for some seconds in which the page could be seen. */
export const useBriefly = <T>(
  listen: (listener: Listener<T>) => () => void,
  durationMs: number,
): [T | undefined, () => void] => {
  const [value, setValue] = useState<T>();
  const clear = (): void => setValue(undefined);
  useEffect(() => listen((told) => setValue(() => told)), [listen]);
  useEffect(() => {
    if (value === undefined) return;
    let timer: ReturnType<typeof phoneClock.setTimeout> | undefined;
    const start = (): void => {
      phoneClock.clearTimeout(timer);
      if (document.visibilityState === 'visible') timer = phoneClock.setTimeout(clear, durationMs);
    };
    start();
    document.addEventListener('visibilitychange', start);
    return () => {
      phoneClock.clearTimeout(timer);
      document.removeEventListener('visibilitychange', start);
    };
  }, [value, durationMs]);
  return [value, clear];
};
