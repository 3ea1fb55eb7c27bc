import { deploymentSettings } from '../../core/config/deploymentSettings';
import { MapboxBaseUrl, RelativePathUrl } from '../../core/config/RelativePathUrl';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { dataOf } from '../../core/network/judgeReply';
import type { LngLat } from '../../core/utils/geodesy';
import { filled, list, numeric, type Read, record, text } from '../../core/utils/readers';
import { handleTooManyRequests, mapboxClient } from './mapboxClient';

/** One place that the geocoder has found. */
export interface GeocoderFeature {
  place_name: string;
  place_type: string[];
  center: LngLat;
  properties?: { short_code?: string };
  /** What the place lies in. */
  context?: { id: string; short_code?: string }[];
}

const position: Read<LngLat> = (body) => {
  const [longitude, latitude, ...others] = list(numeric)(body) ?? [];
  const isPair = longitude !== undefined && latitude !== undefined && others.length === 0;
  return isPair ? [longitude, latitude] : undefined;
};

const country = { short_code: text };

const place = record<GeocoderFeature>(
  { place_name: text, center: position },
  {
    place_type: list(text),
    properties: record<{ short_code?: string }>({}, country),
    context: list(record<{ id: string; short_code?: string }>({ id: text }, country)),
  },
);

/** Without a body it has found nothing. */
const readPlaces: Read<GeocoderFeature[]> = (body) =>
  body === undefined
    ? []
    : filled(record<{ features: GeocoderFeature[] }>({ features: list(place) }))(body)?.features;

/** The outside service that finds places by their names. */
export const MapboxApiService = {
  /** Turns typed text into places. Nothing comes back when the search failed, or when nobody waits for it any more. */
  getMatchingPlaces: async (
    text: string,
    isWanted: () => boolean,
  ): Promise<GeocoderFeature[] | undefined> => {
    const path = `${joinPath(RelativePathUrl.MapboxGetPlaces, text)}.json`;
    const query = {
      types: 'place,country,poi,region,address',
      access_token: deploymentSettings.keys.mapbox,
      limit: 10,
      language: 'en',
    };
    const request = () => mapboxClient(MapboxBaseUrl, longestAnswerMs).get(path, readPlaces, query);
    return dataOf(await handleTooManyRequests(request, isWanted));
  },
};
