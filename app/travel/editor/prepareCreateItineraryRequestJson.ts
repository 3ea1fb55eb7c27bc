import { accountOf } from '../../core/session/sessionReducer';
import type { Session } from '../../core/session/types';
import type { RootState } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { zonesOfFlight, zonesOfStay, zonesOfTrain } from '../time/editorZones';
import { fromPlaceClock, type PartZones } from '../time/placeClock';
import type {
  AccommodationUISegment,
  CreateItineraryRequest,
  FlightUISegment,
  PickedItem,
  TrainUISegment,
  UITimeValue,
} from '../types';
import { joinDateAndTime } from './joinDateAndTime';

/** People type the times of their ticket: by the clock of its place. */
export const getFormattedDateTime = (date: UITimeValue, time: UITimeValue, zone?: string): string =>
  dayjs(fromPlaceClock(joinDateAndTime(date, time).valueOf(), zone))
    .utc()
    .format('YYYY-MM-DDTHH:mm:00+00:00');

export const getAddress = ({ address }: Pick<AccommodationUISegment, 'address'>): string =>
  typeof address === 'string' ? address : address.description;

const codeOf = (item: PickedItem | ''): string => (item && item.code) || '';
const codeTypeOf = (item: PickedItem | ''): string => (item && item.code_type) || '';

type Journey = FlightUISegment | TrainUISegment;

const timesOf = (journey: Journey, { start, end }: PartZones) => ({
  startDateTimeUTC: getFormattedDateTime(journey.departureDate, journey.departureTime, start),
  stopDateTimeUTC: getFormattedDateTime(journey.arrivalDate, journey.arrivalTime, end),
});

const toAirSegment = (segment: FlightUISegment): CreateItineraryRequest['airSegments'][number] => ({
  carrierCode: codeOf(segment.airLine),
  flightNumber: segment.flightNumber,
  segmentStatusCode: '',
  startLocationCode: codeOf(segment.departureAirport),
  stopLocationCode: codeOf(segment.arrivalAirport),
  ...timesOf(segment, zonesOfFlight(segment)),
  returnSegment: segment.routeDirection.value,
});

const toHotelSegment = (
  segment: AccommodationUISegment,
  { start, end }: PartZones,
): CreateItineraryRequest['hotelSegments'][number] => ({
  startDateTimeUTC: getFormattedDateTime(segment.checkInDate, segment.checkInTime, start),
  stopDateTimeUTC: getFormattedDateTime(segment.checkOutDate, segment.checkOutTime, end),
  hotelName: segment.accommodationName,
  phone: segment.phoneNumber.trim(),
  address: getAddress(segment),
});

const toRailSegment = (
  segment: TrainUISegment,
  zones: PartZones,
): CreateItineraryRequest['railSegments'][number] => ({
  operator: (segment.railway && segment.railway.name) || '',
  trainNumber: segment.trainNumber,
  ...timesOf(segment, zones),
  startLocationCode: codeOf(segment.departureRailwayStation),
  stopLocationCode: codeOf(segment.arrivalRailwayStation),
  startLocationCodeType: codeTypeOf(segment.departureRailwayStation),
  stopLocationCodeType: codeTypeOf(segment.arrivalRailwayStation),
  returnSegment: segment.routeDirection.value,
});

/** The risk account knows the whole name alone. */
const namesOf = (session: Session, name: string) => {
  const { firstName, lastName } = accountOf(session) ?? {};
  return firstName && lastName ? { firstName, lastName } : { firstName: name, lastName: name };
};

/** The itinerary in the editor as the portal takes it. A new one has the person as its passenger. */
export const prepareCreateItineraryRequestJson = ({
  TravelItineraryReducer: editor,
  profileRIReducer: { name, email },
  vynReducer: { contactId },
  sessionReducer,
}: Pick<
  RootState,
  'TravelItineraryReducer' | 'profileRIReducer' | 'vynReducer' | 'sessionReducer'
>): CreateItineraryRequest => ({
  recordLocator: editor.recordLocator.text,
  tripName: editor.travelPurpose.text,
  passengers:
    editor.passengers.length > 0
      ? editor.passengers
      : [{ id: contactId, ...namesOf(sessionReducer, name), email }],
  airSegments: editor.flightSegments.map(toAirSegment),
  hotelSegments: editor.hotelSegments.map((stay) =>
    toHotelSegment(stay, zonesOfStay(stay, editor.flightSegments)),
  ),
  railSegments: editor.trainSegments.map((train) =>
    toRailSegment(train, zonesOfTrain(train, editor.flightSegments)),
  ),
});
