import { reachability } from '../../platform/reachability';
import { currentStore } from '../store/currentStore';
import { setIsConnected } from '../store/networkReducer';

/** Follows the network: keeps the last report as a flag and hands it to the store as it came. */
export const createReachabilityFlag = () => {
  let isConnected = true;
  let remove: (() => void) | undefined;
  return {
    get isNetworkConnected(): boolean {
      return isConnected;
    },
    set isNetworkConnected(value: boolean | null) {
      isConnected = Boolean(value);
    },
    subscribe(): void {
      remove?.();
      remove = reachability.subscribe((report) => {
        isConnected = Boolean(report.isConnected);
        currentStore.dispatch(setIsConnected(report.isConnected));
      });
    },
    unSubscribe(): void {
      remove?.();
      remove = undefined;
    },
  };
};

/** Whether there is a network, for every move from screen to screen. */
export const connectionManager = createReachabilityFlag();
