import type { UserDetails } from '../../auth/types';
import type { PlaceDetails, PlaceSuggestion } from '../../checkin/types';
import { HttpStatusCode } from '../config/HttpStatusCode';
import { RelativePathUrl } from '../config/RelativePathUrl';
import { client } from '../network/client';
import { longestAnswerMs } from '../network/HttpClient';
import { joinPath } from '../network/joinPath';

interface CheckInRequest {
  placeId: string;
  /** The check-out moment. */
  expiration: Date;
}

/** The person's profile, the check-in that stands in it, and the place service. */
export const CheckInApiService = {
  getUserProfile: () => client().get<UserDetails>(RelativePathUrl.GetUserProfile),
  inPlace: (request: CheckInRequest) =>
    client(undefined, { timeoutMs: longestAnswerMs }).post(RelativePathUrl.CheckIn, request),
  outPlace: () => client(undefined, { timeoutMs: longestAnswerMs }).get(RelativePathUrl.CheckOut),
  getPlaceReverse: (latitude: number, longitude: number) =>
    client().get<PlaceDetails>(joinPath(RelativePathUrl.PlaceReverse, latitude, longitude)),
  getPlace: (placeId: string) => client().get<PlaceDetails>(joinPath(RelativePathUrl.Place, placeId)),
  placeAutoComplete: (query: { input: string }) =>
    client().get<PlaceSuggestion[]>(RelativePathUrl.PlaceAutoComplete, query),
};

/** The person's profile; nothing without an answer that holds one. */
export const getUserProfile = async (): Promise<UserDetails | undefined> => {
  const reply = await CheckInApiService.getUserProfile();
  return reply?.status === HttpStatusCode.SUCCESS ? reply.data : undefined;
};

export interface GeocodedPlace {
  lat: number;
  lng: number;
  formattedAddress?: string;
}

export const geoManager = {
  /** Where an address lies, by the place service's first suggestion; null when it finds none. */
  geocodeAddress: async (address: string): Promise<GeocodedPlace | null> => {
    if (!address) throw new Error('address is null');
    const suggestions = (await CheckInApiService.placeAutoComplete({ input: address }))?.data;
    const id = suggestions?.[0]?.id;
    const place = id ? (await CheckInApiService.getPlace(id))?.data : undefined;
    return place?.location ? { ...place.location, formattedAddress: place.formattedAddress } : null;
  },
};
