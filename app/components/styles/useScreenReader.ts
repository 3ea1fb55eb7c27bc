import { useSyncExternalStore } from 'react';

import { screenReader } from '../../platform/device/screenReader';

/** Whether the screen is read to somebody. They may switch that on while they are here. */
export const useScreenReader = (): boolean =>
  useSyncExternalStore(screenReader.subscribe, () => screenReader.isOn);
