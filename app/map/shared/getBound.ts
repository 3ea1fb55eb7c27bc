import type { LngLat } from '../../core/utils/geodesy';
import type { MapPadding } from '../../platform/views/MapView.types';

/** The south-western and the north-eastern corner of the box around the points. */
export const getBound = (points: readonly { lat: number; lon: number }[]): [LngLat, LngLat] => {
  const longitudes = points.map(({ lon }) => lon);
  const latitudes = points.map(({ lat }) => lat);
  return [
    [Math.min(...longitudes), Math.min(...latitudes)],
    [Math.max(...longitudes), Math.max(...latitudes)],
  ];
};

/** The box around the points of a community alert, which names them otherwise. */
export const getBoundTEMP = (points: readonly { latitude: number; longitude: number }[]): [LngLat, LngLat] =>
  getBound(points.map(({ latitude: lat, longitude: lon }) => ({ lat, lon })));

/** The middle of the box around the points. */
export const getCenterFromBound = (points: readonly { lat: number; lon: number }[]): LngLat => {
  const [[west, south], [east, north]] = getBound(points);
  return [(west + east) / 2, (south + north) / 2];
};

/** The room around an alert's area when the camera fits it, in points. */
export const BOUND_PADDING = 20;

const farNorth = 75;

/** Room for the panel below the map; a box in the far north needs it above, since the map ends there. */
export const getCountryPolygonPadding = ([[, south]]: [LngLat, LngLat]): MapPadding => ({
  left: 60,
  right: 60,
  top: south >= farNorth ? 100 : 0,
  bottom: south >= farNorth ? 0 : 100,
});
