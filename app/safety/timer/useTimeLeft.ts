import { useEffect, useMemo, useState } from 'react';

import { serviceNow } from '../../core/network/serviceClock';
import type { EventTimer } from '../types';
import { endOf } from './timerTime';

/** A little less than a second, so that none is left out. */
const tickMs = 980;

/** The milliseconds until a timer's end. The clock is read every second, the end once: zones take a phone some time. */
export const useTimeLeft = (timer: EventTimer): number => {
  const end = useMemo(() => endOf(timer), [timer]);
  const [now, setNow] = useState(serviceNow);
  useEffect(() => {
    const read = () => setNow(serviceNow());
    read();
    const ticking = setInterval(read, tickMs);
    return () => clearInterval(ticking);
  }, [end]);
  return end - now;
};
