import type { UserDetails } from '../../auth/types';
import type { CheckInAddress, PlaceDetails, PlaceSuggestion } from '../../checkin/types';
import { RelativePathUrl } from '../config/RelativePathUrl';
import { client } from '../network/client';
import { longestAnswerMs } from '../network/HttpClient';
import { joinPath } from '../network/joinPath';
import { dataOf, dataOrNone } from '../network/judgeReply';
import { serviceNow } from '../network/serviceClock';
import { utcInstantOf } from '../utils/instantOf';
import { flag, list, nothing, numeric, orNone, record, text } from '../utils/readers';

interface CheckInRequest {
  placeId: string;
  /** The check-out moment. */
  expiration: Date;
}

const address = record<CheckInAddress>(
  {},
  {
    address1: text,
    city: text,
    state: text,
    zipcode: text,
    country: text,
    expiration: text,
    isCheckInAddress: flag,
  },
);

const profile = record<UserDetails>(
  { id: text },
  {
    firstName: text,
    lastName: text,
    organization: text,
    environment: text,
    position: text,
    locale: text,
    initials: text,
    addresses: list(address),
    features: numeric,
    sessionTimeout: numeric,
  },
);

const place = record<PlaceDetails>(
  {},
  {
    place_id: text,
    formattedAddress: text,
    location: record<{ lat: number; lng: number }>({ lat: numeric, lng: numeric }),
    streetNumber: text,
    street: text,
    city: text,
    state: text,
    zipCode: text,
    country: text,
    countryCode: text,
  },
);

const suggestion = record<PlaceSuggestion>({ id: text, description: text });

/** Somebody waits for these, and does nothing else meanwhile. */
const awaitedClient = () => client(undefined, { timeoutMs: longestAnswerMs });

/** The person's profile, the check-in that stands in it, and the place service. */
export const CheckInApiService = {
  getUserProfile: () => client().get(RelativePathUrl.GetUserProfile, profile),
  inPlace: (request: CheckInRequest) => awaitedClient().post(RelativePathUrl.CheckIn, nothing, request),
  outPlace: () => awaitedClient().get(RelativePathUrl.CheckOut, nothing),
  getPlaceReverse: (latitude: number, longitude: number) =>
    client().get(joinPath(RelativePathUrl.PlaceReverse, latitude, longitude), orNone(place)),
  getPlace: (placeId: string) => awaitedClient().get(joinPath(RelativePathUrl.Place, placeId), place),
  placeAutoComplete: (query: { input: string }) =>
    awaitedClient().get(RelativePathUrl.PlaceAutoComplete, list(suggestion), query),
};

/** A place of a search; nothing without an answer. */
export const loadPlace = async (placeId: string): Promise<PlaceDetails | undefined> =>
  dataOf(await CheckInApiService.getPlace(placeId));

/** The place at a position, likewise. Far from every address it is an empty record, however the service says so. */
export const loadPlaceReverse = async (
  latitude: number,
  longitude: number,
): Promise<PlaceDetails | undefined> => {
  const found = dataOrNone(await CheckInApiService.getPlaceReverse(latitude, longitude));
  return found === null ? {} : found;
};

/** The person's profile; nothing without an answer that holds one. */
export const getUserProfile = async (): Promise<UserDetails | undefined> =>
  dataOf(await CheckInApiService.getUserProfile());

/** A stay is over with its last day, whether or not anybody has checked out. */
export const hasEnded = (stay: CheckInAddress | null): boolean =>
  !!stay?.expiration && utcInstantOf(stay.expiration) <= serviceNow();

/** Where the profile says that the person has checked in; null when they haven't, nothing without an answer. */
export const getCheckInAddress = async (): Promise<CheckInAddress | null | undefined> => {
  const addresses = (await getUserProfile())?.addresses;
  return addresses && (addresses.find((each) => each.isCheckInAddress && !hasEnded(each)) ?? null);
};

export interface GeocodedPlace {
  lat: number;
  lng: number;
  formattedAddress?: string;
}

export const geoManager = {
  /** Where an address lies, by the place service's first suggestion; null when it finds none, nothing without an answer. */
  geocodeAddress: async (text: string): Promise<GeocodedPlace | null | undefined> => {
    if (!text) throw new Error('address is null');
    const suggestions = dataOf(await CheckInApiService.placeAutoComplete({ input: text }));
    const [first] = suggestions ?? [];
    if (!first) return suggestions && null;
    const found = await loadPlace(first.id);
    if (!found?.location) return found && null;
    return { ...found.location, formattedAddress: found.formattedAddress };
  },
};
