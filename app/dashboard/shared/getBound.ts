import type { LngLat } from '../../core/utils/LngLat';

/** The south-western and the north-eastern corner of the box around the points. */
export const getBound = (points: readonly { lat: number; lon: number }[]): [LngLat, LngLat] => {
  const longitudes = points.map(({ lon }) => lon);
  const latitudes = points.map(({ lat }) => lat);
  return [
    [Math.min(...longitudes), Math.min(...latitudes)],
    [Math.max(...longitudes), Math.max(...latitudes)],
  ];
};
