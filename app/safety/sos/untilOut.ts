import type { Sent } from '../../core/sent/types';
import { untilState } from '../../core/store/untilState';
import { Time } from '../../core/utils/dayjs';
import { within } from '../../core/utils/withTimeout';

/** The place may be looked for first. It can hold the dialer up for some seconds, and no longer. */
const longestHoldMs = 7 * Time.second;

/**
 * Ends when the request of a call for help has begun. Whoever opens another application over this one waits for that: no
 * timer runs below it, and after some seconds there may be no network either.
 */
export const untilOut = (kind: 'sos' | 'panic'): Promise<unknown> => {
  const isHeld = (sent: Sent): boolean =>
    sent.kind === kind && sent.fate === 'underWay' && sent.next === 'send';
  const areOut = untilState(({ sentReducer }) => !sentReducer.mine.some(isHeld));
  return within(areOut, longestHoldMs);
};
