import { Constants } from '../../core/config/Constants';
import type { LocationSearchResult, PolygonData } from '../types';

type Place = Pick<LocationSearchResult, 'centerPoint'> & Partial<Pick<LocationSearchResult, 'type' | 'name'>>;

/** The pin of a searched place. Its outline has no form: it only tells the camera where to go. */
export const makeDataToDraw = ({
  type = '',
  name = '',
  centerPoint,
}: Place): Pick<PolygonData, 'marker' | 'polygon'> => ({
  marker: {
    [Constants.COUNTRY_MARKER]: {
      type: 'Feature',
      geometry: { type: 'Point', coordinates: centerPoint },
      properties: { collectionType: 'marker', icon: 'placeMarker', title: type, description: name },
    },
    shouldShowMarker: true,
  },
  polygon: {
    [Constants.COUNTRY_POLYGON]: {
      type: 'Feature',
      properties: { centerPoint, zoomLevel: Constants.ZOOM_LEVEL_POI },
    },
  },
});
