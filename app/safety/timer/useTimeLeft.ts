import { useEffect, useState } from 'react';

import type { EventTimer } from '../types';
import { getTimeForTimer } from './timerTime';

/** A little less than a second, so that none is left out. */
const tickMs = 980;

/** The milliseconds until a timer's end, read from the clock every second. */
export const useTimeLeft = (timer: EventTimer): number => {
  const [left, setLeft] = useState(() => getTimeForTimer(timer));
  useEffect(() => {
    const read = () => setLeft(getTimeForTimer(timer));
    read();
    const ticking = setInterval(read, tickMs);
    return () => clearInterval(ticking);
  }, [timer]);
  return left;
};
