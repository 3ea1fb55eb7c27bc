import { restoreForBackground } from '../../core/location/LocationTrackingService';
import { GeoFenceService } from './GeoFenceService';

/** Looks at the waiting alerts when the phone wakes the application. */
export const checkGeofencesInBackground = async (): Promise<void> => {
  await restoreForBackground();
  await GeoFenceService.backgroundListner();
};
