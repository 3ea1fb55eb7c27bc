import { reachability } from '../../platform/device/reachability';
import { followers } from '../lifecycle/followers';
import { currentStore } from '../store/currentStore';
import { setIsConnected } from '../store/networkReducer';

let isConnected = true;

/** Follows the network: the store has the last report as it came, and every move from screen to screen asks here. */
export const connectionManager = {
  /** Until the first report there is one. A phone that can't tell counts as offline. */
  get isNetworkConnected(): boolean {
    return isConnected;
  },
  set isNetworkConnected(value: boolean) {
    isConnected = value;
  },
  subscribe: (): void =>
    followers.add(
      reachability.subscribe((report) => {
        isConnected = Boolean(report.isConnected);
        currentStore.dispatch(setIsConnected(report.isConnected));
      }),
    ),
};
