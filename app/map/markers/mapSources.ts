import type { Feature, Geometry } from 'geojson';

import { Colors } from '../../components/styles/Colors';
import { Constants } from '../../core/config/Constants';
import { circleToPolygon } from '../../core/utils/geodesy';
import type {
  MapExpression,
  MapLayer,
  MapSource,
  MapTap,
  SymbolStyle,
} from '../../platform/views/MapView.types';
import type { PersonOnMap } from '../shared/usePersonPosition';
import { severities, SeverityColors } from './SeverityColors';
import { isTripStop, type MapLists, toCollection } from './useMapLists';

const get = (property: string): MapExpression => ['get', property];
const has = (property: string): MapExpression => ['has', property];
const not = (filter: MapExpression): MapExpression => ['!', filter];
const is = (property: string, value: unknown): MapExpression => ['==', get(property), value];
const all = (...filters: MapExpression[]): MapExpression => ['all', ...filters];

/** Grows with the map: the circle covers the same ground at every zoom. */
const groundRadius: MapExpression = [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  ...[
    [5, 0.1],
    [10, 7],
    [15, 220],
    [18, 1500],
  ].flatMap(([zoom, size]) => [zoom, ['*', size, get('radius')]]),
];

const clusterRadius: MapExpression = ['interpolate', ['exponential', 1.5], get('point_count'), 2, 17, 5, 20];

const matchSeverity = (
  values: (severity: string, rank: number) => unknown,
  other: unknown,
): MapExpression => [
  'match',
  get('severity'),
  ...severities.flatMap((severity, rank) => [severity, values(severity, rank)]),
  other,
];

/** Where all is green, nobody sees the red. */
const areaOpacity: MapExpression = [
  'case',
  is('collectionType', Constants.COUNTRY_POLYGON),
  0.3,
  matchSeverity((_severity, rank) => 0.06 + 0.04 * rank, 0.3),
];

/** The worst of what a cluster hides, as a place in the list of severities. A searched country has none. */
const worst: MapExpression = ['coalesce', get('worst'), -1];

const clusterColor: MapExpression = [
  'match',
  worst,
  ...severities.flatMap((severity, rank) => [rank, SeverityColors[severity]]),
  Colors.primary,
];

/** White can be read on blue and on red, not on the colours between them. */
const countColor: MapExpression = [
  'case',
  all(['>=', worst, 0], ['<', worst, severities.indexOf('extreme')]),
  Colors.black,
  Colors.white,
];

/** Everything of a marker is drawn over whatever lies below it, and stands above its place. */
const marker = (own: SymbolStyle): SymbolStyle => ({
  iconAllowOverlap: true,
  iconTranslate: [0, -20],
  ...own,
});

const layerStyles = {
  line: { lineColor: Colors.passwordValid, lineWidth: 3 },
  polygonShape: {
    fillColor: get('severityColor'),
    fillAntialias: true,
    fillOpacity: areaOpacity,
    fillOutlineColor: 'white',
  },
  polygonBorder: {
    lineColor: get('severityColor'),
    lineCap: 'round',
    lineWidth: ['case', is('isSelected', true), 4, 1.75],
    lineOpacity: 0.84,
  },
  personArea: { fillColor: Colors.primary, fillOpacity: 0.15 },
  personAreaBorder: { lineColor: Colors.primary, lineWidth: 2 },
  circleShape: { circleColor: get('severityColor'), circleOpacity: areaOpacity, circleRadius: groundRadius },
  baseMarkerStyle: marker({
    iconImage: 'whiteMarker',
    iconSize: 0.34,
    iconAnchor: 'center',
    iconIgnorePlacement: true,
  }),
  markerStyle: marker({ iconImage: get('severity'), iconSize: 0.27 }),
  iconStyle: marker({ iconImage: get('icon'), iconSize: 0.28, iconOffset: [0, -5.5] }),
  iconStyleTravel: marker({ iconImage: get('icon'), iconSize: 0.22, iconOffset: [0, -5.5] }),
  genericIconStyle: marker({ iconImage: 'genericAlert', iconSize: 0.2, iconOffset: [0, -5.5] }),
  warningIconStyle: marker({ iconImage: 'warning', iconSize: 0.5, iconOffset: [35, -35] }),
  clusteredPoints: { circleColor: clusterColor, circleOpacity: 0.84, circleRadius: clusterRadius },
  clusterCount: { textField: get('point_count'), textSize: 12, textColor: countColor },
} as const;

const single = not(has('point_count'));
const emergency = all(single, is('severity', 'emergency'));

const markerLayers: MapLayer[] = [
  {
    id: 'baseEventMarker',
    kind: 'symbol',
    filter: is('isSelected', true),
    style: layerStyles.baseMarkerStyle,
  },
  { id: 'eventMarker', kind: 'symbol', filter: single, style: layerStyles.markerStyle },
  {
    id: 'eventIcon',
    kind: 'symbol',
    filter: all(single, not(is('severity', 'emergency'))),
    style: layerStyles.iconStyle,
  },
  { id: 'genericEmergencyIcon', kind: 'symbol', filter: emergency, style: layerStyles.genericIconStyle },
  { id: 'warningEventIcon', kind: 'symbol', filter: emergency, style: layerStyles.warningIconStyle },
  {
    id: 'clusteredPoints',
    kind: 'circle',
    filter: has('point_count'),
    maxZoom: 22,
    style: layerStyles.clusteredPoints,
  },
  { id: 'pointCount', kind: 'symbol', maxZoom: 22, style: layerStyles.clusterCount },
];

const stopLayers: MapLayer[] = [
  { id: 'travelMarker', kind: 'symbol', style: layerStyles.markerStyle },
  { id: 'eventTravelIcon', kind: 'symbol', style: layerStyles.iconStyleTravel },
];

/** Areas are cut into tiles up to here. At this zoom a tile knows places to the metre. */
const tileMaxZoom = 12;

/** What a tap can hit. */
export interface MapEventTap {
  kind: 'Cluster' | 'Marker' | 'Area';
  feature: Feature;
  /** Of a cluster: where it falls apart. */
  clusterZoom?: number;
}

const toTap =
  (kind: 'Marker' | 'Area', onPressMapEvent: (tap: MapEventTap) => void) =>
  ({ features: [feature], clusterZoom }: MapTap): void => {
    if (!feature) return;
    onPressMapEvent(
      clusterZoom === undefined ? { kind, feature } : { kind: 'Cluster', feature, clusterZoom },
    );
  };

const toPerson = (geometry: Geometry): Feature => ({ type: 'Feature', geometry, properties: {} });

/**
 * Nobody should take the middle of a district for the house where somebody is. The dot lies below the markers, and the
 * names of towns make room for it. Both are always there, if empty: a phone puts what comes later on top.
 */
const showPerson = (person: PersonOnMap | undefined): MapSource[] => {
  const area = person?.radius ? [circleToPolygon(person.position, person.radius, 64)] : undefined;
  const dot = area ? undefined : person?.position;
  return [
    {
      id: 'personAreaShapeSrc',
      data: toCollection(area ? [toPerson({ type: 'Polygon', coordinates: area })] : []),
      isGround: true,
      layers: [
        { id: 'personArea', kind: 'fill', style: layerStyles.personArea },
        { id: 'personAreaBorder', kind: 'line', style: layerStyles.personAreaBorder },
      ],
    },
    {
      id: 'personShapeSrc',
      data: toCollection(dot ? [toPerson({ type: 'Point', coordinates: dot })] : []),
      layers: [
        {
          id: 'person',
          kind: 'symbol',
          style: { iconImage: 'person', iconSize: 0.2, iconAllowOverlap: true },
        },
      ],
    },
  ];
};

/** The sources of the event map, the lowest first. */
export const toSources = (
  { lines, polygon, radius, marker: markers }: MapLists,
  person: PersonOnMap | undefined,
  onPressMapEvent: (tap: MapEventTap) => void,
): MapSource[] => [
  {
    id: 'lineShapeSrc',
    data: toCollection(lines),
    isGround: true,
    layers: [{ id: 'line', kind: 'line', style: layerStyles.line }],
  },
  {
    id: 'polygonShapeSrc',
    data: toCollection(polygon),
    isGround: true,
    tileMaxZoom,
    layers: [
      { id: 'polygonFill', kind: 'fill', style: layerStyles.polygonShape },
      { id: 'polygonBorder', kind: 'line', style: layerStyles.polygonBorder },
    ],
    onTap: toTap('Area', onPressMapEvent),
  },
  {
    id: 'circleShapeSrc',
    data: toCollection(radius),
    isGround: true,
    tileMaxZoom,
    layers: [{ id: 'circleFill', kind: 'circle', style: layerStyles.circleShape }],
    onTap: toTap('Area', onPressMapEvent),
  },
  ...showPerson(person),
  { id: 'tripShapeSrc', data: toCollection(markers.filter(isTripStop)), layers: stopLayers },
  {
    id: 'eventMarkerShapeSrc',
    data: toCollection(markers.filter((feature) => !isTripStop(feature))),
    cluster: { radius: 35, maxZoom: 18, most: { worst: matchSeverity((_severity, rank) => rank, -1) } },
    layers: markerLayers,
    onTap: toTap('Marker', onPressMapEvent),
  },
];
