import { Constants } from '../../core/config/Constants';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { LngLat } from '../../core/utils/geodesy';
import { placeZoom } from '../../platform/views/placeZoom';
import type { PlaceGeometry } from '../../risk-intelligence/types';
import type { Geometry, LocationSearchResult, MapFeature, PolygonData } from '../types';
import { EventMarkers } from './eventIconTables';
import { SeverityColors } from './SeverityColors';

interface CameraTarget {
  polygonCenter: LngLat;
  varZoomLevel: number;
}

const placesWithOwnTarget: readonly string[] = [PlaceTypes.City, PlaceTypes.Region];

/** Where the camera goes for an outline. */
const getPloygonCenter = (
  { searchData }: Pick<PlaceGeometry, 'searchData'>,
  polygonCenter: LngLat,
  zoomLevel: number,
): CameraTarget =>
  searchData && placesWithOwnTarget.includes(searchData.type)
    ? { polygonCenter: searchData.centerPoint, varZoomLevel: searchData.zoomLevel }
    : { polygonCenter, varZoomLevel: zoomLevel };

const { COUNTRY_MARKER, COUNTRY_POLYGON } = Constants;

/** Gibraltar is always drawn with the table's outline. */
const gibraltar = 'gi';

const getOutline = (
  { code, geometries }: PlaceGeometry,
  country: LocationSearchResult,
): Geometry | undefined => {
  const [reported] = geometries;
  if (!reported || code === gibraltar) return country.geometry;
  return { type: reported.name, coordinates: reported.coordinates } as Geometry;
};

const getPolygon = (place: PlaceGeometry, country: LocationSearchResult): MapFeature => {
  const { polygonCenter, varZoomLevel } = getPloygonCenter(place, country.centerPoint, country.zoomLevel);
  const severity = place.riskLevel.toLowerCase();
  return {
    type: 'Feature',
    geometry: getOutline(place, country),
    severity,
    properties: {
      id: COUNTRY_POLYGON,
      collectionType: COUNTRY_POLYGON,
      centerPoint: polygonCenter,
      zoomLevel: varZoomLevel,
      severity: EventMarkers[severity]?.name,
      severityColor: SeverityColors[severity],
    },
  };
};

/**
 * The marker and the outline of a searched country, or of a place in it. Takes the row of the country table, so
 * that the table is loaded only where it is needed.
 */
export const mapGeometryToPolygon = (
  place: PlaceGeometry,
  country: LocationSearchResult,
): { marker: MapFeature; polygon: MapFeature } => ({
  marker: {
    type: 'Feature',
    geometry: { type: 'Point', coordinates: country.centerPoint },
    properties: { id: COUNTRY_MARKER, collectionType: COUNTRY_MARKER },
  },
  polygon: getPolygon(place, country),
});

/** The border of a city, without anything else. */
export const mapCityGeometryToPolygon = ({ type, coordinates }: Geometry) => ({
  marker: {},
  polygon: { geometry: { type, coordinates } },
});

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
      properties: {
        centerPoint,
        zoomLevel: placesWithOwnTarget.includes(type)
          ? Constants.ZOOM_LEVEL_CITY
          : placeZoom(Constants.ZOOM_LEVEL_POI),
      },
    },
  },
});
