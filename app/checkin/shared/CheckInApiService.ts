import type { UserDetails } from '../../auth/types';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import type { PlaceDetails, PlaceSuggestion } from '../types';

interface CheckInRequest {
  placeId: string;
  /** The check-out moment. */
  expiration: Date;
}

/** The person's profile, the check-in that stands in it, and the place service. */
export const CheckInApiService = {
  getUserProfile: () => client().get<UserDetails>(RelativePathUrl.GetUserProfile),
  inPlace: (request: CheckInRequest) => client().post(RelativePathUrl.CheckIn, request),
  outPlace: () => client().get(RelativePathUrl.CheckOut),
  getPlaceReverse: (latitude: number, longitude: number) =>
    client().get<PlaceDetails>(joinPath(RelativePathUrl.PlaceReverse, latitude, longitude)),
  getPlace: (placeId: string) => client().get<PlaceDetails>(joinPath(RelativePathUrl.Place, placeId)),
  placeAutoComplete: (query: { input: string }) =>
    client().get<PlaceSuggestion[]>(RelativePathUrl.PlaceAutoComplete, query),
};
