import { createTimer } from './createTimer';

/** Warns a person before the service ends the session. */
export const globalSessionTimer = createTimer();
