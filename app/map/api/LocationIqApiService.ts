import type { Geometry } from 'geojson';

import { deploymentSettings } from '../../core/config/deploymentSettings';
import { LocationIQBaseUrl, RelativePathUrl } from '../../core/config/RelativePathUrl';
import { dataOf } from '../../core/network/judgeReply';
import { list, record, text } from '../../core/utils/readers';
import { handleTooManyRequests, mapboxClient } from './mapboxClient';

/** One place of the outline service, which writes its numbers as texts. */
export interface OutlinedPlace {
  type: string;
  display_name: string;
  lat: string;
  lon: string;
  /** South, north, west, east. */
  boundingbox: string[];
  /** What the place lies in, and is itself. */
  address?: Partial<Record<'country_code' | 'state' | 'city' | 'town' | 'village', string>>;
  geojson?: Geometry;
}

const outlinedPlace = record<OutlinedPlace>(
  { type: text, display_name: text, lat: text, lon: text, boundingbox: list(text) },
  { address: record<NonNullable<OutlinedPlace['address']>>({}, { country_code: text, state: text }) },
);

/** The outside service that knows the outlines of places. */
export const LocationIqApiService = {
  /** The outlines that fit a name. Nothing comes back without an answer; a refusal is an empty list. */
  getGeometries: async (
    name: string,
    countryCode: string,
    isWanted: () => boolean,
  ): Promise<OutlinedPlace[] | undefined> => {
    const query = {
      q: name,
      countrycodes: countryCode,
      polygon_geojson: 1,
      format: 'json',
      'accept-language': 'en',
      key: deploymentSettings.keys.locationIq,
      addressdetails: 1,
    };
    const request = () =>
      mapboxClient(LocationIQBaseUrl).get(RelativePathUrl.LocationIqSearch, list(outlinedPlace), query);
    const reply = await handleTooManyRequests(request, isWanted);
    return reply.fate === 'refused' && reply.isFinal ? [] : dataOf(reply);
  },
};
