import { createTimer } from './createTimer';

/** The two alarms of a sender's session on the console. */
export const senderSessionTimers = { warning: createTimer(), expiry: createTimer() };
