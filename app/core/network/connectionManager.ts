import { reachability } from '../../platform/device/reachability';
import { currentStore } from '../store/currentStore';
import { setIsConnected } from '../store/networkReducer';

let isConnected = true;
let remove: (() => void) | undefined;

const unSubscribe = (): void => {
  remove?.();
  remove = undefined;
};

/** Follows the network: the store has the last report as it came, and every move from screen to screen asks here. */
export const connectionManager = {
  /** Until the first report there is one. A phone that can't tell counts as offline. */
  get isNetworkConnected(): boolean {
    return isConnected;
  },
  set isNetworkConnected(value: boolean) {
    isConnected = value;
  },
  subscribe: (): void => {
    unSubscribe();
    remove = reachability.subscribe((report) => {
      isConnected = Boolean(report.isConnected);
      currentStore.dispatch(setIsConnected(report.isConnected));
    });
  },
  unSubscribe,
};
