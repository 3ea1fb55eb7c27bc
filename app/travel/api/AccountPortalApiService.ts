import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { selfPortalClient } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import type { CreateItineraryRequest, ItineraryTimeWindow, PortalItinerary } from '../types';

/** Whose trips they are. */
export interface TravellerKeys {
  organization: string;
  division: string;
  contactId: string;
}

const pathOf = ({ organization, division, contactId }: TravellerKeys): string =>
  joinPath(RelativePathUrl.APTravelV1, organization) +
  joinPath(RelativePathUrl.DIVISIONS, division) +
  joinPath(RelativePathUrl.APTravelPeople, contactId) +
  RelativePathUrl.APTravelItineraries;

/** The trips that a traveller has entered in the account portal. */
export const AccountPortalApiService = {
  getItineraries: (traveller: TravellerKeys, window: ItineraryTimeWindow) =>
    selfPortalClient().get<{ result?: PortalItinerary[] }>(pathOf(traveller), {
      StartDateTimeInUTC: window.StartDateTimeUTC,
      StopDateTimeInUTC: window.StopDateTimeUTC,
    }),
  createItinerary: (traveller: TravellerKeys, itinerary: CreateItineraryRequest) =>
    selfPortalClient().post(pathOf(traveller), itinerary, { headers: { charset: 'utf-8' } }),
  updateItinerary: (traveller: TravellerKeys, id: string, itinerary: CreateItineraryRequest) =>
    selfPortalClient().put(joinPath(pathOf(traveller), id), itinerary),
  /** A second try finds out what has become of the first. */
  deleteItineraryById: (traveller: TravellerKeys, id: string) =>
    selfPortalClient(undefined, { timeoutMs: longestAnswerMs }).del(joinPath(pathOf(traveller), id)),
};
