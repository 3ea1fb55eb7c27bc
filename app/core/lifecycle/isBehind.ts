import { useSyncExternalStore } from 'react';

import { applicationState } from '../../platform/device/applicationState';

/** Whether the person looks at something else: the next return brings what is new. */
export const isBehind = (): boolean => applicationState.current() === 'background';

export const useIsBehind = (): boolean => useSyncExternalStore(applicationState.subscribe, isBehind);
