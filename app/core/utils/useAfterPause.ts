import { useEffect, useRef } from 'react';

/**
 * For a search while the person types: `later` runs the work once no newer call has come for `pauseMs`, `now` runs it in
 * place of what waits, and `cancel` lets nothing run. What waits goes with the screen.
 */
export const useAfterPause = <Args extends unknown[]>(pauseMs: number, work: (...args: Args) => void) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = (): void => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    later: (...args: Args): void => {
      cancel();
      timer.current = setTimeout(() => work(...args), pauseMs);
    },
    now: (...args: Args): void => {
      cancel();
      work(...args);
    },
    cancel,
  };
};
