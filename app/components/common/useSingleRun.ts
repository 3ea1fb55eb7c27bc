import { useRef, useState } from 'react';

import { log } from '../../core/utils/log';

/** Runs a work one at a time: a call while it is under way does nothing. */
export const useSingleRun = <Details extends unknown[]>(work?: (...details: Details) => unknown) => {
  // The mark answers at once, the state with the next drawing.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const setRunning = (value: boolean) => {
    isRunning.current = value;
    setIsBusy(value);
  };
  const run = async (...details: Details): Promise<void> => {
    if (isRunning.current) return;
    setRunning(true);
    try {
      await work?.(...details);
    } catch (error) {
      log('useSingleRun', String(error));
    } finally {
      setRunning(false);
    }
  };
  return [run, isBusy] as const;
};
