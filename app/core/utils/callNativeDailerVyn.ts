import { GotoDialer } from './GotoDialer';

/** The dialer of the Farovia support card. */
export const callNativeDailerVyn = GotoDialer;
