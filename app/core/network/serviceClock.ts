import { Time } from '../utils/dayjs';

/**
 * So well the phone knows the services' clock: they tell their time to the second, and a reply takes its way. A smaller gap
 * says nothing.
 */
export const clockGap = 10 * Time.second;
/** A reply that took longer may have been written at any moment in between. */
const longestWayMs = 5 * Time.second;

/** How far the services' clock is ahead of the phone's. */
let gap = 0;
let heardAt = -Infinity;

/** Takes the time from a reply to a request that left the phone at `sentAt`. */
export const hearServiceTime = (date: unknown, sentAt: number): void => {
  const [told, now] = [Date.parse(String(date)), Date.now()];
  if (Number.isNaN(told) || now < sentAt || now - sentAt > longestWayMs) return;
  const found = told - now;
  gap = Math.abs(found) < clockGap ? 0 : found;
  heardAt = now;
};

/**
 * What time it is by the clock of the services, as far as they have told. A phone's own clock can be minutes off: whatever
 * sounds an alarm, or ends it, goes by this one.
 */
export const serviceNow = (): number => Date.now() + gap;

/** Whether a service has told it in the last minute. Else it may be the phone's own word alone, or the phone's clock has been set. */
export const isServiceTimeFresh = (): boolean => Math.abs(Date.now() - heardAt) < Time.minute;

/** What the phone's own clock shows at an instant of theirs. What the phone itself is to do then goes by it. */
export const toPhoneTime = (instant: number): number => instant - gap;
