import { PushAlertType } from '../../alerts/shared/PushAlertType';
import { getAverageCoordinate, type LngLat } from '../../core/utils/circleToPolygon';
import { formatTimeWithYearForMap, type ServiceTime } from '../../core/utils/shownTimes';
import type { EventFeatures, EventSelection, MapFeature, MapFeatureProperties } from '../types';
import { EventIconsNew } from './EventIcons';
import { EventMarkers, SeverityColors } from './SeverityColors';

const fewestCorners = 3;

/** The outline of an event's area, closed. Fewer than three corners have no area. */
const getAreaFeature = ({ polygon }: EventSelection): MapFeature | undefined => {
  const points = (polygon ?? []).map(({ lon, lat }): LngLat => [lon, lat]);
  const [first] = points;
  if (!first || new Set(points.map(String)).size < fewestCorners) return undefined;
  const isClosed = String(points.at(-1)) === String(first);
  const ring = isClosed ? points : [...points, first];
  return { type: 'Feature', geometry: { type: 'Polygon', coordinates: [ring] } };
};

/** The middle of an event's area, else its point. An event without either has no place. */
const getCanterPosition = ({ polygon, longitude, latitude }: EventSelection): LngLat | undefined => {
  if (polygon?.length) return getAverageCoordinate(polygon.map(({ lon, lat }) => [lon, lat]));
  return typeof longitude === 'number' && typeof latitude === 'number' ? [longitude, latitude] : undefined;
};

/** The marker keys of the weather severities. Other events carry the key itself. */
const markerKeys: Readonly<Record<string, string>> = {
  General: 'unrated',
  Minor: 'low',
  Moderate: 'moderate',
  Severe: 'high',
  Extreme: 'extreme',
  Emergency: 'emergency',
};

const { ArdenixEmergency, ArdenixGeneral } = PushAlertType;
const communityKinds: readonly (string | undefined)[] = [ArdenixEmergency, ArdenixGeneral];

const toDate = (time?: ServiceTime): string | undefined =>
  time ? formatTimeWithYearForMap(time) : undefined;

const getProperties = (event: EventSelection, markerKey: string): MapFeatureProperties => ({
  id: event.detailKey || event.id,
  isRIEvent: event.isRIEvent,
  icon: EventIconsNew[event.phenomena ?? '']?.name ?? event.phenomena,
  severity: EventMarkers[markerKey]?.name,
  severityColor: SeverityColors[markerKey],
  issueDate: toDate(event.issueTimeLocal),
  expirationDate: toDate(event.expireTimeLocal),
});

const getPointFeature = ({ radius }: EventSelection, coordinates: LngLat): MapFeature => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates },
  ...(radius && { properties: { radius } }),
});

/** What the map draws for an event: a marker, which can have a circle, and an area. */
export const mapToPolygon = (event: EventSelection): EventFeatures => {
  const { phenomena = '', alertType, isRIEvent } = event;
  const severity = markerKeys[event.severity ?? ''] ?? event.severity ?? '';
  const center = getCanterPosition(event);
  const area = getAreaFeature(event);
  return {
    phenomena,
    severity,
    isRIEvent,
    longitude: center?.[0],
    latitude: center?.[1],
    properties: getProperties(event, severity),
    features: [...(center ? [getPointFeature(event, center)] : []), ...(area ? [area] : [])],
    // Community alerts have no icon, only the marker of their severity.
    hasMarker: Boolean(severity && (phenomena || communityKinds.includes(alertType))),
  };
};
