import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { GooglePlaceAPIBaseUrl, RelativePathUrl } from '../../core/config/RelativePathUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { list, type Read, record, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import type { PlacePrediction, TravelLookupItem } from '../types';

export type LookupType = 'airports' | 'airlines' | 'rail_stations' | 'rail_companies';

const readItem = record<TravelLookupItem>({ id: text, name: text });
/** An airfield that has no code can't be named in a request. */
const readAirport: Read<TravelLookupItem> = (body) =>
  isRecord(body) && body.code === null ? undefined : readItem(body);
const readPlaces = record<{ predictions: PlacePrediction[] }>({
  predictions: list(record<PlacePrediction>({ description: text })),
});

/** Knows airports, airlines, railway stations and companies by a part of their names. */
export const TravelItineraryApiService = {
  getQuerySearch: (accountId: string, types: LookupType, query: string) =>
    mobileServiceClientNoLogout(`${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/3`, {
      tokenType: 'jwtToken',
      timeoutMs: longestAnswerMs,
    }).get(RelativePathUrl.RIQuerySearch, list(types === 'airports' ? readAirport : readItem), {
      account_id: accountId,
      detailed: 'true',
      types,
      query,
    }),
};

/** Completes addresses. It is an outside service: nothing of the person but the typed text reaches it. */
export const PlaceAPiService = {
  getAddress: (input: string) =>
    mobileServiceClientNoLogout(GooglePlaceAPIBaseUrl, {
      tokenType: 'none',
      timeoutMs: longestAnswerMs,
      onUnauthorized: () => undefined,
    }).get('', readPlaces, { input, key: Constants.GooglePlaceApiKey }),
};
