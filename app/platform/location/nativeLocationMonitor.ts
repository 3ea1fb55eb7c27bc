import type { NativeLocationMonitor } from './nativeLocationMonitor.types';

/** On Android the background tasks do this work. */
export const nativeLocationMonitor: NativeLocationMonitor = {
  setup: () => Promise.resolve(),
  startMonitoring: () => Promise.resolve(),
  stopMonitoring: () => Promise.resolve(),
};
