import type { RootState } from '../../core/store/types';
import type {
  AccommodationUISegment,
  CreateItineraryRequest,
  FlightUISegment,
  PickedItem,
  TrainUISegment,
  UITimeValue,
} from '../types';
import { joinDateAndTime } from './joinDateAndTime';

export const getFormattedDateTime = (date: UITimeValue, time: UITimeValue): string =>
  joinDateAndTime(date, time).utc().format('YYYY-MM-DDTHH:mm:00+00:00');

export const getAddress = ({ address }: Pick<AccommodationUISegment, 'address'>): string =>
  typeof address === 'string' ? address : address.description;

const codeOf = (item: PickedItem | ''): string => (item && item.code) || '';
const codeTypeOf = (item: PickedItem | ''): string => (item && item.code_type) || '';

type Journey = FlightUISegment | TrainUISegment;

const timesOf = ({ departureDate, departureTime, arrivalDate, arrivalTime }: Journey) => ({
  startDateTimeUTC: getFormattedDateTime(departureDate, departureTime),
  stopDateTimeUTC: getFormattedDateTime(arrivalDate, arrivalTime),
});

const toAirSegment = (segment: FlightUISegment): CreateItineraryRequest['airSegments'][number] => ({
  carrierCode: codeOf(segment.airLine),
  flightNumber: segment.flightNumber,
  segmentStatusCode: '',
  startLocationCode: codeOf(segment.departureAirport),
  stopLocationCode: codeOf(segment.arrivalAirport),
  ...timesOf(segment),
  returnSegment: segment.routeDirection.value,
});

const toHotelSegment = (
  segment: AccommodationUISegment,
): CreateItineraryRequest['hotelSegments'][number] => ({
  startDateTimeUTC: getFormattedDateTime(segment.checkInDate, segment.checkInTime),
  stopDateTimeUTC: getFormattedDateTime(segment.checkOutDate, segment.checkOutTime),
  hotelName: segment.accommodationName,
  phone: segment.phoneNumber.trim(),
  address: getAddress(segment),
});

const toRailSegment = (segment: TrainUISegment): CreateItineraryRequest['railSegments'][number] => ({
  operator: (segment.railway && segment.railway.name) || '',
  trainNumber: segment.trainNumber,
  ...timesOf(segment),
  startLocationCode: codeOf(segment.departureRailwayStation),
  stopLocationCode: codeOf(segment.arrivalRailwayStation),
  startLocationCodeType: codeTypeOf(segment.departureRailwayStation),
  stopLocationCodeType: codeTypeOf(segment.arrivalRailwayStation),
  returnSegment: segment.routeDirection.value,
});

/** The itinerary in the editor as the portal takes it, with the person as its one passenger. */
export const prepareCreateItineraryRequestJson = ({
  TravelItineraryReducer: editor,
  profileRIReducer: { name, email },
  vynReducer: { contactId },
}: Pick<
  RootState,
  'TravelItineraryReducer' | 'profileRIReducer' | 'vynReducer'
>): CreateItineraryRequest => ({
  recordLocator: editor.recordLocator.text,
  tripName: editor.travelPurpose.text,
  passengers: [{ id: contactId, firstName: name, lastName: name, email }],
  airSegments: editor.flightSegments.map(toAirSegment),
  hotelSegments: editor.hotelSegments.map(toHotelSegment),
  railSegments: editor.trainSegments.map(toRailSegment),
});
