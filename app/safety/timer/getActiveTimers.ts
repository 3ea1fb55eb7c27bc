import { isBehind } from '../../core/lifecycle/isBehind';
import { dataOf } from '../../core/network/judgeReply';
import { isServiceTimeFresh } from '../../core/network/serviceClock';
import { within } from '../../core/utils/withTimeout';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import type { EventTimer } from '../types';
import { endOf, isOver } from './timerTime';

/** The person's running timers, the one that ends first in front; nothing while the service doesn't say. */
export const getActiveTimers = async (): Promise<EventTimer[] | undefined> =>
  dataOf(await VizeZiduvApiService.getActiveSOSTimer())?.sort((one, other) => endOf(one) - endOf(other));

/** The phone's clock alone doesn't say so: it may be wrong, or was set since a service has told the time. */
export const hasEnded = async (timer: EventTimer): Promise<boolean> => {
  // In the background nobody waits for it, and the answer has the time that it needs.
  if (isOver(timer) && !isServiceTimeFresh())
    await (isBehind() ? getActiveTimers() : within(getActiveTimers()));
  return isOver(timer);
};
