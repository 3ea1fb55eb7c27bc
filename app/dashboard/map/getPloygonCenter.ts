import { PlaceTypes } from '../../core/config/PlaceTypes';
import type { LngLat } from '../../core/utils/LngLat';
import type { PlaceGeometry } from '../../risk-intelligence/types';

interface CameraTarget {
  polygonCenter: LngLat;
  varZoomLevel: number;
}

const placesWithOwnTarget: readonly string[] = [PlaceTypes.City, PlaceTypes.Region];
const closeZoom = 3;

/** Where the camera goes for an outline. A country that fills the map moves up, clear of the panel below. */
export const getPloygonCenter = (
  { searchData }: Pick<PlaceGeometry, 'searchData'>,
  [longitude, latitude]: LngLat,
  zoomLevel: number,
): CameraTarget => {
  if (searchData && placesWithOwnTarget.includes(searchData.type))
    return { polygonCenter: searchData.centerPoint, varZoomLevel: searchData.zoomLevel };
  const south = zoomLevel >= closeZoom ? 80 * 0.4 ** zoomLevel : 0;
  return { polygonCenter: [longitude, latitude - south], varZoomLevel: zoomLevel };
};
