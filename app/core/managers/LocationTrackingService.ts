import { startMonitoringAndroid } from './startMonitoringAndroid';
import { stopMonitoringAndroid } from './stopMonitoringAndroid';
import { trackLocation } from './trackLocation';
import { updateVizeZiduvLocation } from './updateVizeZiduvLocation';

/** The reports that go out while the application is in the background. */
export const LocationTrackingService = {
  trackLocation,
  updateVizeZiduvLocation,
  startMonitoringAndroid,
  stopMonitoringAndroid,
};
