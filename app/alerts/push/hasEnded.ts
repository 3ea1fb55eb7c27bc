import { serviceNow } from '../../core/network/serviceClock';
import { convertUnixTimestamp } from '../../core/utils/dateTimeUtils';
import { Time } from '../../core/utils/dayjs';
import { utcInstantOf } from '../../core/utils/instantOf';
import type { PushPayload } from '../types';

/** What has just ended is still worth an alarm, and no two clocks agree. */
const leewayMs = 10 * Time.minute;

/** Whether the time of an alert is over. One without an end, which some services write as the beginning of time, goes on. */
export const hasEnded = ({ expiration }: Pick<PushPayload, 'expiration'>): boolean => {
  const end = expiration ? utcInstantOf(convertUnixTimestamp(expiration)) : 0;
  return end > 0 && end + leewayMs < serviceNow();
};
