import { currentStore } from './currentStore';
import type { RootState } from './types';

/** Ends as soon as the state is so: at once, or after a change. With a limit it ends at the latest then. */
export const untilState = (isSo: (state: RootState) => boolean, longestMs?: number): Promise<void> =>
  new Promise((resolve) => {
    const end = (): void => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const look = (): void => {
      if (isSo(currentStore.getState())) end();
    };
    const timer = longestMs === undefined ? undefined : setTimeout(end, longestMs);
    const unsubscribe = currentStore.subscribe(look);
    look();
  });
