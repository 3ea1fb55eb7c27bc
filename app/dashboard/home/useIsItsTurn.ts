import { useEffect, useState } from 'react';

import { useKnown } from '../../core/known/useLoaded';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';

/** Calls back once the phone has drawn what was rendered last. Returns how to stop it. */
const afterDrawing = (callback: () => void): (() => void) => {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(callback);
  });
  return () => cancelAnimationFrame(frame);
};

/** The newest alert comes first: true so long after it was drawn, or when it doesn't come soon. */
export const useIsItsTurn = (delayMs: number, patienceMs = 3000): boolean => {
  const alerts = useAppSelector(({ alertListReducer }) => alertListReducer.alerts);
  // Alerts that are known already are drawn at once: only their news are still awaited.
  const { value, load } = useKnown('organisationAlerts', alerts);
  const areAlertsThere = value !== undefined || load === 'failed' || featureManager.IsArdenixApp;
  const [isItsTurn, setIsItsTurn] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const showAfter = (ms: number) => {
      timer = setTimeout(() => setIsItsTurn(true), ms);
    };
    if (!areAlertsThere) showAfter(patienceMs);
    const stop = areAlertsThere ? afterDrawing(() => showAfter(delayMs)) : undefined;
    return () => {
      stop?.();
      clearTimeout(timer);
    };
  }, [areAlertsThere, delayMs, patienceMs]);
  return isItsTurn;
};
