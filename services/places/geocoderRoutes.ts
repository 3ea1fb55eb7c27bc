/*
 * Searches one text among houses, landmarks and the gazetteer's places and answers with a single
 * list of features. Houses and landmarks are gathered first, because their number decides how many
 * places may follow; in the answer the places stand in front. Places are translated before they
 * are described, so that names are compared in the language they are shown in.
 */
import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Place } from '../store/types';
import { searchAddresses } from '../world/addresses';
import { findCountry } from '../world/countries';
import { openGazetteer } from '../world/openGazetteer';
import { plainText } from '../world/plainText';
import { fullNameOf, type WorldPlace } from '../world/worldPlace';
import { findLandmarks, type Landmark } from './findLandmarks';

interface Asked {
  Params: { text: string };
  Querystring: { types?: string; access_token?: string; limit?: string; language?: string };
}

const usualLimit = 5;
const mostResults = 10;

/**
 * Lists what lies around a place: region and country for a town, the country alone for a region,
 * nothing for a country.
 */
const contextOf = ({ kind, region, country }: Pick<WorldPlace, 'kind' | 'region' | 'country'>) => [
  ...(kind === 'place' && region ? [{ id: `region.${region}`, text: region }] : []),
  ...(kind === 'country'
    ? []
    : [{ id: `country.${country.code}`, short_code: country.code, text: country.name }]),
];

const describe = (id: string, kind: string, name: string, placeName: string, center: [number, number]) => ({
  id: `${kind}.${id}`,
  type: 'Feature',
  place_type: [kind],
  relevance: 1,
  properties: {},
  text: name,
  place_name: placeName,
  center,
  geometry: { type: 'Point', coordinates: center },
});

/** Many a region has the name of its largest town: where both are found, the town is written with the region. */
const placeNameOf = (place: WorldPlace, found: readonly WorldPlace[]): string => {
  // With both the town and the region found, the town becomes 'São Paulo, São Paulo, Brazil'. The
  // country is compared too, so a region of the same name abroad changes nothing.
  const { kind, name, country } = place;
  const isAround = (other: WorldPlace) =>
    other.kind === 'region' && other.name === name && other.country.code === country.code;
  return kind === 'place' && found.some(isAround) ? [name, name, country.name].join(', ') : fullNameOf(place);
};

/**
 * Meant to be handed straight to map, whose third argument is the whole list of found places that
 * the naming needs.
 */
const describePlace = (place: WorldPlace, _index: number, found: readonly WorldPlace[]) => ({
  ...describe(place.id, place.kind, place.name, placeNameOf(place, found), place.at),
  properties: place.kind === 'country' ? { short_code: place.country.code } : {},
  context: contextOf(place),
});

const describeLandmark = ({ id, name, address, town, at }: Landmark) => ({
  ...describe(id, 'poi', name, `${name}, ${address}`, at),
  context: contextOf(town),
});

/**
 * A house passes as a region without a name, which leaves just the country in its context. An
 * unknown country code gives an empty context.
 */
const describeHouse = ({ place_id, formattedAddress, street, countryCode, location }: Place) => {
  const country = findCountry(countryCode);
  return {
    ...describe(place_id, 'address', street, formattedAddress, [location.lng, location.lat]),
    context: country ? contextOf({ kind: 'region', region: '', country }) : [],
  };
};

/** Turns typed text into places, as the map's service does. */
export const geocoderRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/geocoding/v5/mapbox.places/:text', async ({ params, query }) => {
      if (!query.access_token) throw new Refusal(401, 'Not Authorized - No Token');
      const text = params.text.replace(/\.json$/, '');
      // A missing limit, one that is no number, and 0 all become 5; 50 becomes 10.
      const limit = Math.min(Number(query.limit) || usualLimit, mostResults);
      const kinds = (query.types ?? 'country,region,place,poi,address').split(',');
      const gazetteer = await openGazetteer();
      const [firstWord = ''] = plainText(text).split(' ');
      // Keeps houses whose number or street has a word that begins with the first typed word: '28
      // state st' keeps 28 State Street, while a text that begins with the town's name doesn't
      // bring up its houses.
      const houses = (await searchAddresses(store, text, limit)).filter(({ street, streetNumber }) =>
        ` ${plainText(`${streetNumber} ${street}`)}`.includes(` ${firstWord}`),
      );
      // Buildings get at most half of the answer, rounded down, landmarks before houses. With a
      // limit of 5 that is 2, which leaves 3 for places; what buildings don't use goes to places
      // as well.
      const buildings = [
        ...(kinds.includes('poi') ? findLandmarks(gazetteer, text).map(describeLandmark) : []),
        ...(kinds.includes('address') ? houses.map(describeHouse) : []),
      ].slice(0, limit / 2);
      const places = gazetteer.search(text, { kinds, limit: limit - buildings.length });
      return {
        type: 'FeatureCollection',
        query: text.toLowerCase().split(/\s+/),
        features: [
          ...places.map((place) => gazetteer.translate(place, query.language)).map(describePlace),
          ...buildings,
        ],
      };
    });
  };
