import { currentStore } from '../../core/store/currentStore';

/** A phone that stays silent about its network must not keep anybody waiting. */
const longestMs = 500;

const isReported = (): boolean => currentStore.getState().networkReducer.isConnected !== undefined;

/** Until then nobody knows whether a move from screen to screen has to end at the offline screen. */
export const waitForNetworkReport = (): Promise<void> =>
  new Promise((resolve) => {
    if (isReported()) return resolve();
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const timer = setTimeout(end, longestMs);
    const unsubscribe = currentStore.subscribe(() => {
      if (isReported()) end();
    });
    return undefined;
  });
