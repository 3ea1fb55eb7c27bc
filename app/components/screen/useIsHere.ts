import { useCallback, useEffect, useRef } from 'react';

/** Whether the person is still on the screen that has asked, for replies that come late. */
export const useIsHere = (): (() => boolean) => {
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => void (isHere.current = false);
  }, []);
  return useCallback(() => isHere.current, []);
};
