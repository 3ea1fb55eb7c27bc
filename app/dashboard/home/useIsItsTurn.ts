import { useEffect, useState } from 'react';

import { readKnown } from '../../core/known/known';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';

/** Calls back once the phone has drawn what was rendered last. Returns how to stop it. */
const afterDrawing = (callback: () => void): (() => void) => {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(callback);
  });
  return () => cancelAnimationFrame(frame);
};

/** Alerts that are known already are drawn at once: only their news are still awaited. */
const areAlertsThere = (state: RootState): boolean => {
  const { value, load } = readKnown(state, 'organisationAlerts', state.alertListReducer.alerts);
  return value !== undefined || load === 'failed' || featureManager.IsArdenixApp;
};

/** The newest alert comes first: true so long after it was drawn, or when it doesn't come soon. */
export const useIsItsTurn = (delayMs: number, patienceMs = 3000): boolean => {
  const isAfterAlerts = useAppSelector(areAlertsThere);
  const [isItsTurn, setIsItsTurn] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const showAfter = (ms: number) => {
      timer = setTimeout(() => setIsItsTurn(true), ms);
    };
    if (!isAfterAlerts) showAfter(patienceMs);
    const stop = isAfterAlerts ? afterDrawing(() => showAfter(delayMs)) : undefined;
    return () => {
      stop?.();
      clearTimeout(timer);
    };
  }, [isAfterAlerts, delayMs, patienceMs]);
  return isItsTurn;
};
