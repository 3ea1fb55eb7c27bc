import { Constants } from '../../core/config/Constants';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { PlaceGeometry } from '../../risk-intelligence/types';
import type { OutlinedPlace } from '../api/LocationIqApiService';
import type { LocationSearchResult } from '../types';

const byPrecedence = [PlaceTypes.Country, PlaceTypes.City, PlaceTypes.Region, PlaceTypes.Poi];

/** The one kind that counts of those that the geocoder gives a place; empty for an address. */
export const getPlaceType = (kinds: readonly string[] = []): PlaceTypes | '' =>
  byPrecedence.find((kind) => kinds.includes(kind)) ?? '';

const firstWordOf = (text: string): string => text.trim().split(' ')[0] ?? '';

const outlines: readonly string[] = [Constants.POLYGON, Constants.MULTIPOLYGON];
const kinds: readonly string[] = [Constants.GEOJSON_TYPE_ADMINISTRATIVE, Constants.GEOJSON_TYPE_CITY];

/** Many a state has the name of its largest city. */
const isState = ({ type, address }: OutlinedPlace): boolean =>
  type === Constants.GEOJSON_TYPE_ADMINISTRATIVE &&
  !!address?.state &&
  !(address.city || address.town || address.village);

/**
 * The first result that has a border, the name and the country of the place that was looked for. Of a city and the
 * state around it, the one that was picked.
 */
export const getGeoDataBasedOnMaping = (
  found: readonly OutlinedPlace[],
  { name, code, type: wanted }: Pick<LocationSearchResult, 'name' | 'code' | 'type'>,
): OutlinedPlace | undefined => {
  const fitting = found.filter(
    ({ geojson, type, display_name, address }) =>
      outlines.includes(geojson?.type ?? '') &&
      kinds.includes(type) &&
      display_name.includes(firstWordOf(name.split(',')[0] ?? '')) &&
      address?.country_code === code,
  );
  if (wanted === PlaceTypes.City) return fitting.find((place) => !isState(place));
  return (wanted === PlaceTypes.Region && fitting.find(isState)) || fitting[0];
};

const closest = 20;

/** How closely a box of south, north, west and east is looked at, from 0 to 20. */
export const getZoomLevel = (box: readonly (string | number)[]): number => {
  const [south = 0, north = 0, west = 0, east = 0] = box.map(Number);
  const span = Math.max(north - south, east - west);
  if (span < 360 / 2 ** closest) return closest;
  return Math.max(1, Math.log2(360 / span)) - 1;
};

/** What the map draws for a place. Its report, which comes later, says how high the risk is there. */
export const createCityGeometricData = (
  match: OutlinedPlace,
  { code, type = PlaceTypes.Country }: LocationSearchResult,
): PlaceGeometry => ({
  code,
  riskLevel: 'Unrated',
  geometries: [
    { name: match.geojson?.type, coordinates: (match.geojson as { coordinates?: unknown })?.coordinates },
  ] as PlaceGeometry['geometries'],
  searchData: {
    type,
    centerPoint: [Number(match.lon), Number(match.lat)],
    zoomLevel: getZoomLevel(match.boundingbox),
  },
});
