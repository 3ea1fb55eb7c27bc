import { dataOf } from '../../core/network/judgeReply';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import type { EventTimer } from '../types';

/** The person's running timers; nothing while the service doesn't say. */
export const getActiveTimers = async (): Promise<EventTimer[] | undefined> =>
  dataOf(await VizeZiduvApiService.getActiveSOSTimer());
