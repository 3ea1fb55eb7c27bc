import { useSyncExternalStore } from 'react';

import { navigationRef } from './navigationRef';
import { screenTracking } from './screenTracking';

const subscribe = (listener: () => void) => {
  screenTracking.subscribe(listener);
  return () => screenTracking.unsubscribe(listener);
};

const readName = (): string => (navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name ?? '') : '');

/** The name of the innermost route in focus, for views that lie outside the screens. */
export const useCurrentRouteName = (): string => useSyncExternalStore(subscribe, readName);
