import { useEffect, useState } from 'react';

/** Whether a screen has waited for so long: something may be slow, or has had its time. */
export const useHasPassed = (ms: number, isWaiting = true): boolean => {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setHasPassed(true), ms);
    return () => {
      clearTimeout(timer);
      setHasPassed(false);
    };
  }, [ms, isWaiting]);
  return hasPassed;
};
