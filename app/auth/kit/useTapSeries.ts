import { useRef } from 'react';

/** Runs the work at the last of so many taps that follow each other soon enough. */
export const useTapSeries = (taps: number, longestPauseMs: number, onComplete?: () => void) => {
  const series = useRef({ count: 0, lastTap: 0 });
  return (): void => {
    const now = Date.now();
    const isInTime = now - series.current.lastTap <= longestPauseMs;
    const count = isInTime ? series.current.count + 1 : 1;
    series.current = { count: count % taps, lastTap: now };
    if (count === taps) onComplete?.();
  };
};
