import { VizeZiduvApiService } from '../api/SOSServiceApi';
import type { EventTimer } from '../types';

/** The person's running timers; nothing while the service doesn't say. */
export const getActiveTimers = async (): Promise<EventTimer[] | undefined> => {
  const timers = (await VizeZiduvApiService.getActiveSOSTimer())?.data?.result?.eventTimers;
  return Array.isArray(timers) ? timers : undefined;
};
