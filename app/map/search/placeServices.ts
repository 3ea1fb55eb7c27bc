import type { Geometry } from 'geojson';

import { deploymentSettings } from '../../core/config/deploymentSettings';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { LocationIQBaseUrl, MapboxBaseUrl, RelativePathUrl } from '../../core/config/RelativePathUrl';
import { HttpClient } from '../../core/network/HttpClient';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import type { LngLat } from '../../core/utils/geodesy';

/** One place that the geocoder has found. */
export interface GeocoderFeature {
  place_name: string;
  place_type: string[];
  center: LngLat;
  properties?: { short_code?: string };
  /** What the place lies in. */
  context?: { id: string; short_code?: string }[];
}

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

const { keys } = deploymentSettings;
const pauseMs = 500;
const mostTries = 3;

const wait = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** Asks again, each time a little later, while the service has too much to do. */
const handleTooManyRequests = async <Data>(
  request: () => Promise<ApiResult<Data> | undefined>,
  isWanted: () => boolean,
): Promise<ApiResult<Data> | undefined> => {
  for (let tries = 1; ; tries += 1) {
    const reply = await request();
    const isBusy = reply?.status === HttpStatusCode.TOO_MANY_REQUEST;
    if (!isBusy || tries === mostTries) return reply;
    await wait(tries * pauseMs);
    if (!isWanted()) return undefined;
  }
};

/** Outside services: nothing of the person goes there. */
const mapboxClient = (baseUrl: string) => new HttpClient(baseUrl, { tokenType: 'none' });

/** Turns typed text into places. Nothing comes back when the search failed, or when nobody waits for it any more. */
export const getMatchingPlaces = async (
  text: string,
  isWanted: () => boolean,
): Promise<GeocoderFeature[] | undefined> => {
  const path = `${joinPath(RelativePathUrl.MapboxGetPlaces, text)}.json`;
  const query = {
    types: 'place,country,poi,region,address',
    access_token: keys.mapbox,
    limit: 10,
    language: 'en',
  };
  const request = () => mapboxClient(MapboxBaseUrl).get<{ features?: GeocoderFeature[] }>(path, query);
  return (await handleTooManyRequests(request, isWanted))?.data?.features;
};

/** The outlines that fit a name. Nothing comes back without an answer; a refusal is an empty list. */
export const getGeometries = async (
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
    key: keys.locationIq,
    addressdetails: 1,
  };
  const request = () =>
    mapboxClient(LocationIQBaseUrl).get<OutlinedPlace[]>(RelativePathUrl.LocationIqSearch, query);
  const reply = await handleTooManyRequests(request, isWanted);
  return reply && (reply.data ?? []);
};
