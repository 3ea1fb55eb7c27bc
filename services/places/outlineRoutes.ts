import type { FastifyPluginAsync } from 'fastify';
import type { MultiPolygon } from 'geojson';

import { Refusal } from '../gateway/Refusal';
import { openGazetteer } from '../world/openGazetteer';
import { boxOf, type Outlines } from '../world/outlines';
import { fullNameOf, type WorldPlace } from '../world/worldPlace';

interface Asked {
  Querystring: { q?: string; countrycodes?: string; polygon_geojson?: string; key?: string };
}

const mostResults = 10;
/** In degrees around a town without a border of its own. */
const surroundings = 0.08;

const outlineOf = ({ kind, id, country }: WorldPlace, outlines: Outlines): MultiPolygon | undefined => {
  if (kind === 'country') return outlines.ofCountry(country);
  return kind === 'place'
    ? outlines.ofTown(Number(id))
    : outlines
        .regions()
        .find((region) => region.id === id)
        ?.outline();
};

/** Numbers are texts here, and the box is south, north, west, east. */
const describe = (place: WorldPlace, outline: MultiPolygon | undefined, withOutline: boolean) => {
  const [lon, lat] = place.at;
  const [west, south, east, north] = outline
    ? boxOf(outline)
    : [lon - surroundings, lat - surroundings, lon + surroundings, lat + surroundings];
  const { country, name, region, kind } = place;
  return {
    place_id: place.id,
    display_name: fullNameOf(place),
    class: outline ? 'boundary' : 'place',
    type: kind === 'place' ? 'city' : 'administrative',
    lat: String(lat),
    lon: String(lon),
    boundingbox: [south, north, west, east].map(String),
    address: {
      ...(kind === 'place' && { city: name }),
      state: kind === 'region' ? name : region,
      country: country.name,
      country_code: country.code,
    },
    ...(withOutline && { geojson: outline ?? { type: 'Point', coordinates: place.at } }),
  };
};

/** Finds the borders of cities, regions and countries. */
export const outlineRoutes: FastifyPluginAsync = async (server) => {
  server.get<Asked>('/v1/search', async ({ query }) => {
    if (!query.key) throw new Refusal(401, 'Invalid key');
    const { search, outlines } = await openGazetteer();
    const countryCode = query.countrycodes?.toLowerCase();
    const places = search(query.q ?? '', { countryCode, limit: mostResults });
    if (!places.length) throw new Refusal(404, 'Unable to geocode');
    return places.map((place) => describe(place, outlineOf(place, outlines), query.polygon_geojson === '1'));
  });
};
