import { restoreForBackground } from '../../core/managers/restoreForBackground';
import { GeoFenceService } from '../shared/GeoFenceService';

/** Looks at the waiting alerts when the phone wakes the application. */
export const checkGeofencesInBackground = async (): Promise<void> => {
  await restoreForBackground();
  await GeoFenceService.backgroundListner();
};
