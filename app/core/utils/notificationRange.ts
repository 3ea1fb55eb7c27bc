import { position } from '../../platform/location/position';
import type { Coordinates } from '../../platform/location/position.types';
import { circleToPolygon, isAreaNear, type LngLat } from './geodesy';
import { log } from './log';

interface NotificationRange {
  measurementDistance?: string | number | null;
  /** "km" or "miles". */
  measurement?: string | null;
}

const metres: Readonly<Record<string, number>> = Object.freeze({ km: 1000, miles: 1609.344 });
const edges = 62;
/** A phone that finds no position holds nobody up. */
const readOptions = { maximumAge: 36000, timeout: 5000 };

/** The notification range around a place as a ring. */
export const rangeCircleAround = (
  { latitude, longitude }: Pick<Coordinates, 'latitude' | 'longitude'>,
  { measurementDistance, measurement }: NotificationRange,
): LngLat[] => {
  const radius = Number(measurementDistance) * (metres[measurement ?? ''] ?? NaN);
  return circleToPolygon([longitude, latitude], radius, edges);
};

/** The same around the phone; nothing without a position. */
export const readRangeCircle = async (range: NotificationRange): Promise<LngLat[] | undefined> => {
  try {
    const { coords } = await position.current(readOptions);
    return rangeCircleAround(coords, range);
  } catch {
    log('RANGE', 'no position');
    return undefined;
  }
};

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
  const circle = await readRangeCircle(settingsReducer);
  return circle !== undefined && shapes.some((shape) => isAreaNear(shape, circle));
};

interface Surroundings extends NotificationRange {
  coordinates?: readonly LngLat[];
}

/** Whether an area lies within the notification range. No area is near everyone; without a position none is. */
export const isNearUser = async ({ coordinates = [], ...range }: Surroundings): Promise<boolean> => {
  if (coordinates.length === 0) return true;
  const circle = await readRangeCircle(range);
  return circle !== undefined && isAreaNear(coordinates, circle);
};
