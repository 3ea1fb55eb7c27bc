import type { Coordinates } from '../../platform/location/position.types';
import { LocationService } from '../location/LocationService';
import { currentStore } from '../store/currentStore';
import { circleToPolygon, isAreaNear, type LngLat } from './geodesy';

interface NotificationRange {
  measurementDistance?: string | number | null;
  /** "km" or "miles". */
  measurement?: string | null;
}

const metres: Readonly<Record<string, number>> = Object.freeze({ km: 1000, miles: 1609.344 });
const edges = 62;

const circleAround = (
  { latitude, longitude }: Coordinates,
  { measurementDistance, measurement }: NotificationRange,
): LngLat[] => {
  const radius = Number(measurementDistance) * (metres[measurement ?? ''] ?? NaN);
  return circleToPolygon([longitude, latitude], radius, edges);
};

/** The notification range as rings: around the phone, and around the place where the person has checked in. */
export const readRangeCircles = async (range: NotificationRange): Promise<LngLat[][]> => {
  await LocationService.getPositionBackground();
  return currentStore.getState().geoLocationReducer.places.map((place) => circleAround(place, range));
};

/** Whether one of the shapes reaches into the range. */
export const areShapesNear = (shapes: readonly LngLat[][], circles: readonly LngLat[][]): boolean =>
  shapes.some((shape) => circles.some((circle) => isAreaNear(shape, circle)));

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
  const circles = await readRangeCircles(settingsReducer);
  // Nobody knows where the person is: they may be right there.
  return circles.length === 0 || areShapesNear(shapes, circles);
};
