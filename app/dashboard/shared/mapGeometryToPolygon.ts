import { Constants } from '../../core/config/Constants';
import type { PlaceGeometry } from '../../risk-intelligence/types';
import { getPloygonCenter } from '../map/getPloygonCenter';
import type { Geometry, LocationSearchResult, MapFeature } from '../types';
import { EventMarkers } from './EventMarkers';
import { SeverityColors } from './SeverityColors';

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
