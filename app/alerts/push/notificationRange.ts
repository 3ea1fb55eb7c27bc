import { isRecent, LocationService } from '../../core/location/LocationService';
import { currentStore } from '../../core/store/currentStore';
import { distanceToArea, type LngLat } from '../../core/utils/geodesy';
import type { Coordinates } from '../../platform/location/position.types';

interface NotificationRange {
  measurementDistance?: string | number | null;
  /** "km" or "miles". */
  measurement?: string | null;
}

/**
 * The places around which something counts as near: that of the phone, and that of a check-in. Nothing while nobody knows
 * where the phone is: the person may have come a long way since.
 */
export const readNearPlaces = async (): Promise<readonly Coordinates[] | undefined> => {
  const { success } = await LocationService.getPositionBackground();
  const { phone, places } = currentStore.getState().geoLocationReducer;
  return success || isRecent(phone?.takenAt) ? places : undefined;
};

/** Whether one of the areas reaches into the range around one of the places. */
export const areShapesNear = (
  shapes: readonly LngLat[][],
  places: readonly Coordinates[],
  { measurementDistance, measurement }: NotificationRange,
): boolean =>
  shapes.some((shape) =>
    places.some(
      (place) => distanceToArea(place, shape, measurement ?? undefined) <= Number(measurementDistance),
    ),
  );

interface RangeState {
  featuresReducer: { isNotificationRange: boolean };
  permissionsReducer: { featurePermissions: { isNotificationRangeOn?: boolean } };
  settingsReducer: NotificationRange;
}

interface Shape {
  Coordinates?: readonly { Longitude: number; Latitude: number }[] | null;
}

interface AlertArea {
  Boundaries?: readonly { Shapes?: readonly Shape[] | null }[] | null;
}

const getShapes = ({ Boundaries }: AlertArea): LngLat[][] =>
  (Boundaries ?? [])
    .flatMap(({ Shapes }) => Shapes ?? [])
    .map(({ Coordinates }) =>
      (Coordinates ?? []).map(({ Longitude, Latitude }): LngLat => [Longitude, Latitude]),
    )
    .filter((shape) => shape.length > 0);

/** Whether any shape of an alert lies within the notification range; without that feature every alert does. */
export const isEventNearUser = async (
  { featuresReducer, permissionsReducer, settingsReducer }: RangeState,
  alert: AlertArea,
): Promise<boolean> => {
  if (!featuresReducer.isNotificationRange) return true;
  if (!permissionsReducer.featurePermissions.isNotificationRangeOn) return true;
  const shapes = getShapes(alert);
  if (shapes.length === 0) return true;
  const places = await readNearPlaces();
  // Nobody knows where the person is: they may be right there.
  return !places || areShapesNear(shapes, places, settingsReducer);
};
