import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { selfPortalClient } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import { list, nothing, type Read, record, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import type {
  AirSegment,
  CarSegment,
  CreateItineraryRequest,
  HotelSegment,
  ItineraryTimeWindow,
  PortalItinerary,
  RailSegment,
} from '../types';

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

const wording: Read<string> = (body) => text(body) ?? '';

const readTrip = record<PortalItinerary>(
  { id: text, recordLocator: wording, tripName: wording },
  {
    airSegments: list(record<AirSegment>({})),
    hotelSegments: list(record<HotelSegment>({})),
    railSegments: list(record<RailSegment>({})),
    carSegments: list(record<CarSegment>({})),
  },
);

const readTrips: Read<PortalItinerary[]> = (body) =>
  list(readTrip)(isRecord(body) && 'result' in body ? body.result : body);

/** The portal may take a trip without naming it. */
export interface SavedTrip {
  id?: string;
}

const readSaved: Read<SavedTrip> = (body) => record<SavedTrip>({}, { id: text })(body) ?? {};

/** The trips that a traveller has entered in the account portal. */
export const AccountPortalApiService = {
  getItineraries: (traveller: TravellerKeys, window: ItineraryTimeWindow) =>
    selfPortalClient().get(pathOf(traveller), readTrips, {
      StartDateTimeInUTC: window.StartDateTimeUTC,
      StopDateTimeInUTC: window.StopDateTimeUTC,
    }),
  createItinerary: (traveller: TravellerKeys, itinerary: CreateItineraryRequest) =>
    selfPortalClient().post(pathOf(traveller), readSaved, itinerary, { headers: { charset: 'utf-8' } }),
  updateItinerary: (traveller: TravellerKeys, id: string, itinerary: CreateItineraryRequest) =>
    selfPortalClient().put(joinPath(pathOf(traveller), id), readSaved, itinerary),
  deleteItineraryById: (traveller: TravellerKeys, id: string) =>
    selfPortalClient().del(joinPath(pathOf(traveller), id), nothing),
};
