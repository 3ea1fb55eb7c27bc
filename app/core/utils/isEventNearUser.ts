/*
 * Decides whether an alert concerns a person by comparing its shapes with a circle made from the
 * settings. The answers that need no circle come first, so it is awaited only when both flags are
 * on and a shape has points.
 */
import { isAreaNear } from './isAreaNear';
import type { LngLat } from './LngLat';
import { type NotificationRange, readRangeCircle } from './readRangeCircle';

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

/**
 * Missing levels count as empty, and shapes without points are dropped, so an alert with only such
 * shapes has no area.
 */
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
  // Without a circle the answer is false, while the exits above all say true.
  return circle !== undefined && shapes.some((shape) => isAreaNear(shape, circle));
};
