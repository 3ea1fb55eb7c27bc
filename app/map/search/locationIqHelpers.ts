import { Constants } from '../../core/config/Constants';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { LngLat } from '../../core/utils/geodesy';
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

type Box = readonly (string | number)[];

/** Many a town shares its name, or the first word of it, with another one. */
const isAround = (box: Box, [longitude, latitude]: LngLat): boolean => {
  const [south = 0, north = 0, west = 0, east = 0] = box.map(Number);
  return latitude >= south && latitude <= north && longitude >= west && longitude <= east;
};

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
  {
    name,
    code,
    type: wanted,
    centerPoint,
  }: Pick<LocationSearchResult, 'name' | 'code' | 'type' | 'centerPoint'>,
): OutlinedPlace | undefined => {
  const fitting = found.filter(
    ({ geojson, type, display_name, address, boundingbox }) =>
      outlines.includes(geojson?.type ?? '') &&
      kinds.includes(type) &&
      display_name.includes(firstWordOf(name.split(',')[0] ?? '')) &&
      address?.country_code === code &&
      isAround(boundingbox, centerPoint),
  );
  if (wanted === PlaceTypes.City) return fitting.find((place) => !isState(place));
  return (wanted === PlaceTypes.Region && fitting.find(isState)) || fitting[0];
};

const closest = 20;

/** How closely a box of south, north, west and east is looked at, from 0 to 20. */
export const getZoomLevel = (box: Box): number => {
  const [south = 0, north = 0, west = 0, east = 0] = box.map(Number);
  const span = Math.max(north - south, east - west);
  if (span < 360 / 2 ** closest) return closest;
  return Math.max(1, Math.log2(360 / span)) - 1;
};

const halfTurn = 180;

/** The outline service gives a place on both sides of the date line a box as wide as the world. */
const boxOf = ({ boundingbox, geojson }: OutlinedPlace): Box => {
  const [south = 0, north = 0, west = 0, east = 0] = boundingbox.map(Number);
  if (east - west <= halfTurn || !geojson || !('coordinates' in geojson)) return boundingbox;
  const numbers = [geojson.coordinates].flat(Infinity as 1) as unknown as number[];
  const longitudes = numbers
    .filter((_, index) => index % 2 === 0)
    .map((longitude) => (longitude + 2 * halfTurn) % (2 * halfTurn));
  const least = longitudes.reduce((one, other) => Math.min(one, other), 2 * halfTurn);
  return [south, north, least, longitudes.reduce((one, other) => Math.max(one, other), 0)];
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
    zoomLevel: getZoomLevel(boxOf(match)),
  },
});
