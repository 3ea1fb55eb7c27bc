import { createReachabilityFlag } from './createReachabilityFlag';

/** Whether there is a network, for every move from screen to screen. */
export const connectionManager = createReachabilityFlag();
