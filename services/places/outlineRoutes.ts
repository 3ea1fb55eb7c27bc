/*
 * Finds places by text, optionally within one country, and describes them with their border and
 * the box around it. The gazetteer gives both the places and their outlines. The outline is looked
 * up even when the caller doesn't ask for it, because the box and the class depend on it.
 */
import type { FastifyPluginAsync } from 'fastify';
import type { MultiPolygon } from 'geojson';

import { Refusal } from '../gateway/Refusal';
import type { Gazetteer } from '../world/gazetteer';
import { openGazetteer } from '../world/openGazetteer';
import { boxOf } from '../world/outlines';
import { fullNameOf, type WorldPlace } from '../world/worldPlace';

interface Asked {
  Querystring: { q?: string; countrycodes?: string; polygon_geojson?: string; key?: string };
}

const mostResults = 10;
/** In degrees around a country without a border of its own. */
const surroundings = 0.08;

/**
 * Towns, countries and regions keep their borders in different spots of the gazetteer. Undefined
 * means that there is no border, and the description then falls back to a point and a small box.
 */
const outlineOf = (place: WorldPlace, { outlines, outlineOfTown }: Gazetteer): MultiPolygon | undefined => {
  if (place.kind === 'place') return outlineOfTown(place);
  return place.kind === 'country'
    ? outlines.ofCountry(place.country)
    : outlines
        .regions()
        .find((region) => region.id === place.id)
        ?.outline();
};

/** Numbers are texts here, and the box is south, north, west, east. */
const describe = (place: WorldPlace, outline: MultiPolygon | undefined, withOutline: boolean) => {
  const [lon, lat] = place.at;
  // Both branches give west, south, east, north, and the answer puts them in another order below.
  // Without a border, a place at latitude 50 gets a box from 49.92 to 50.08.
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
    // The key only has to be there; its value isn't compared with anything here.
    if (!query.key) throw new Refusal(401, 'Invalid key');
    const gazetteer = await openGazetteer();
    const countryCode = query.countrycodes?.toLowerCase();
    const places = gazetteer.search(query.q ?? '', { countryCode, limit: mostResults });
    if (!places.length) throw new Refusal(404, 'Unable to geocode');
    // Only the exact text '1' adds the geometry; 'true' doesn't.
    return places.map((place) => describe(place, outlineOf(place, gazetteer), query.polygon_geojson === '1'));
  });
};
