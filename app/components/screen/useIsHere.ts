import { useCallback, useEffect, useRef } from 'react';

/** Tells a late answer whether the person still is on the screen that has asked. */
export const useIsHere = (): (() => boolean) => {
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => void (isHere.current = false);
  }, []);
  return useCallback(() => isHere.current, []);
};
