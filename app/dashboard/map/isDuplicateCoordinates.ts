import type { LngLat } from '../../core/utils/LngLat';

export const isDuplicateCoordinates = (
  positions: readonly LngLat[],
  [longitude, latitude]: LngLat,
): boolean => positions.some(([lng, lat]) => lng === longitude && lat === latitude);
