import { deploymentSettings } from '../../core/config/deploymentSettings';
import { MapboxBaseUrl, RelativePathUrl } from '../../core/config/RelativePathUrl';
import { joinPath } from '../../core/network/joinPath';
import type { LngLat } from '../../core/utils/geodesy';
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
    const request = () => mapboxClient(MapboxBaseUrl).get<{ features?: GeocoderFeature[] }>(path, query);
    return (await handleTooManyRequests(request, isWanted))?.data?.features;
  },
};
