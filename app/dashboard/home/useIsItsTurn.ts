import { useEffect, useState } from 'react';

import { featureManager } from '../../core/store/featureManager';
import { useInboxLoad } from './useOpenAlert';

/** The newest alert comes first: true so long after it was drawn, or when it doesn't come soon. */
export const useIsItsTurn = (delayMs: number, patienceMs = 3000): boolean => {
  const areAlertsThere = useInboxLoad() !== 'running' || featureManager.IsArdenixApp;
  const [isItsTurn, setIsItsTurn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsItsTurn(true), areAlertsThere ? delayMs : patienceMs);
    return () => clearTimeout(timer);
  }, [areAlertsThere, delayMs, patienceMs]);
  return isItsTurn;
};
