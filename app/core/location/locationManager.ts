import { nativeLocationMonitor } from '../../platform/location/nativeLocationMonitor';
import { log } from '../utils/log';

const tag = 'LOCATION MONITOR';

/** The monitor of iOS that reports positions while the application is in the background. */
export const locationManager = {
  setup: (): Promise<void> => {
    log(tag, 'set up');
    return nativeLocationMonitor.setup();
  },
  startMonitoringIOS: (): Promise<void> => {
    log(tag, 'start');
    return nativeLocationMonitor.startMonitoring();
  },
  stopMonitoringIOS: (): Promise<void> => {
    log(tag, 'stop');
    return nativeLocationMonitor.stopMonitoring();
  },
};
