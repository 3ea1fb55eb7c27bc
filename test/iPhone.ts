import { Platform } from 'react-native';

/**
 * Import this first, for its effect, and the application believes to run on iOS. What only exists there is noted
 * here: the records that the native monitor reads, and its being started and stopped.
 */
export const mockIPhone = {
  group: {} as Record<string, { text: string; secret?: boolean }>,
  monitor: [] as string[],
  /** The system's own, by name. */
  settings: {} as Record<string, unknown>,
};

Object.assign(Platform, { OS: 'ios' });
jest.mock('react-native/Libraries/Settings/Settings', () => ({
  __esModule: true,
  default: { get: (name: string) => mockIPhone.settings[name] },
}));
jest.mock('../app/platform/location/nativeLocationMonitor', () => ({
  nativeLocationMonitor: {
    startMonitoring: () => Promise.resolve(mockIPhone.monitor.push('start')),
    stopMonitoring: () => Promise.resolve(mockIPhone.monitor.push('stop')),
  },
}));
jest.mock('../app/platform/storage/appGroup', () => ({
  appGroup: {
    write: (_group: string, key: string, text: string, options?: { secret: boolean }) =>
      Promise.resolve((mockIPhone.group[key] = { text, ...options })),
  },
}));
