import type { LngLat } from '../../core/utils/LngLat';
import type { CameraPadding } from '../types';

const farNorth = 75;

/** Room for the panel below the map; a box in the far north needs it above, since the map ends there. */
export const getCountryPolygonPadding = ([[, south]]: [LngLat, LngLat]): CameraPadding => ({
  paddingLeft: 60,
  paddingRight: 60,
  paddingTop: south >= farNorth ? 100 : 0,
  paddingBottom: south >= farNorth ? 0 : 100,
});
