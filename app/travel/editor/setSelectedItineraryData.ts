import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';
import { type SelectedItinerary, TravelItineraryAction } from '../state/TravelItineraryReducer';
import type { Landing, PartZones } from '../time/placeClock';
import { readLandings, readPlaceClock, zoneOfPart, zonesOfFlight, zonesOfRoute } from '../time/portalZones';
import type {
  AccommodationUISegment,
  AirSegment,
  CarSegment,
  CarUISegment,
  FlightUISegment,
  HotelSegment,
  JourneyTimes,
  PickedItem,
  PortalItinerary,
  RailSegment,
  RouteDirection,
  TrainUISegment,
  UITimeValue,
} from '../types';

/** Gives the segments of one list ids of their own: the clock, counted on where it stands still. */
export const convertToUIData = <Segment, Converted>(
  segments: Segment[] | null | undefined,
  convert: (segment: Segment) => Converted,
): (Converted & { id: number })[] => {
  const now = Date.now();
  return (segments ?? []).map((segment, index) => ({ ...convert(segment), id: now + index }));
};

const flightCardTitle = (
  from: string | undefined,
  to: string | undefined,
  number: string | undefined,
  fallback: string,
): string => (from && to ? `${from} - ${to} ${number ?? ''}` : fallback);

/** Every checked field of a segment, each without a message. */
const noErrors = <Field extends string>(...fields: Field[]): Record<Field, string> =>
  Object.fromEntries(fields.map((field) => [field, ''])) as Record<Field, string>;

const readDateTime = (text?: string, zone?: string): UITimeValue => readPlaceClock(text, zone) ?? '';

/** A stay of the portal for the editor; without one an empty stay. */
export const getAccommodationSegment = (
  segment: HotelSegment = {},
  landings: readonly Landing[] = [],
): Omit<AccommodationUISegment, 'id'> => {
  const zone = zoneOfPart(segment, landings);
  const checkIn = readDateTime(segment.startDateTimeUTC, zone);
  const checkOut = readDateTime(segment.stopDateTimeUTC, zone);
  return {
    expanderLabel: segment.hotelName || localeStrings.defaultAccommodationTitle,
    accommodationName: segment.hotelName ?? '',
    confirmationNumber: '',
    checkInDate: checkIn,
    checkInTime: checkIn,
    checkOutDate: checkOut,
    checkOutTime: checkOut,
    phoneNumber: segment.phone ?? '',
    address: segment.address ?? '',
    shouldCollapse: false,
    errors: noErrors(
      'accommodationName',
      'confirmationNumber',
      'checkInDate',
      'checkInTime',
      'checkOutDate',
      'checkOutTime',
      'phoneNumber',
      'address',
    ),
  };
};

const routeData: readonly [inbound: RouteDirection, outbound: RouteDirection] = [
  { localeKey: Constants.INBOUND_LOCAL_KEY, value: true, id: 1 },
  { localeKey: Constants.OUTBOUND_LOCAL_KEY, value: false, id: 2 },
];

/** Names a direction in the current language. */
const nameDirection = (direction: RouteDirection): RouteDirection => ({
  ...direction,
  name: localeStrings.textFor(direction.localeKey),
});

/** Both directions, named in the current language. */
export const routeDirections = (): RouteDirection[] => routeData.map(nameDirection);

interface Journey extends JourneyTimes {
  routeDirection: RouteDirection;
}

/** What flights and trains share. Date and time of one moment hold the same value. */
const readJourney = (segment: AirSegment | RailSegment, { start, end }: PartZones): Journey => {
  const departure = readDateTime(segment.startDateTimeUTC, start);
  const arrival = readDateTime(segment.stopDateTimeUTC, end);
  return {
    routeDirection: nameDirection(routeData[segment.returnSegment === true ? 0 : 1]),
    departureDate: departure,
    departureTime: departure,
    arrivalDate: arrival,
    arrivalTime: arrival,
  };
};

const readAirport = (code?: string, name = '', country?: string, timeZone?: string): PickedItem | '' =>
  code ? { name, code, country, ...(timeZone && { timeZone }) } : '';

/** A flight of the portal for the editor; without one an empty flight. */
export const getAirUISegment = (segment: AirSegment = {}): Omit<FlightUISegment, 'id'> => {
  const { startLocationCode, stopLocationCode, flightNumber = '', carrier, carrierCode } = segment;
  const fallback = localeStrings.defaultFlightTitle;
  return {
    ...readJourney(segment, zonesOfFlight(segment)),
    expanderLabel: flightCardTitle(startLocationCode, stopLocationCode, flightNumber, fallback),
    confirmationNumber: '',
    airLine: carrier ? { name: carrier, code: carrierCode } : {},
    flightNumber,
    departureAirport: readAirport(
      startLocationCode,
      segment.startLocationName,
      segment.startCountry,
      segment.startLocationTimeZone,
    ),
    arrivalAirport: readAirport(
      stopLocationCode,
      segment.stopLocationName,
      segment.stopCountry,
      segment.stopLocationTimeZone,
    ),
    shouldCollapse: false,
    errors: noErrors(
      'confirmationNumber',
      'airLine',
      'flightNumber',
      'departureDate',
      'departureTime',
      'arrivalDate',
      'arrivalTime',
      'departureAirport',
      'arrivalAirport',
    ),
  };
};

export const getCarSegment = (
  segment: CarSegment = {},
  landings: readonly Landing[] = [],
): Omit<CarUISegment, 'id'> => {
  const { start, end } = zonesOfRoute(segment, landings);
  return {
    ...segment,
    startLocationTimeZone: start,
    stopLocationTimeZone: end,
    shouldCollapse: false,
  };
};

const readStation = (code?: string, name = '', code_type?: string, timeZone?: string): PickedItem | '' =>
  code ? { name, code, code_type, ...(timeZone && { timeZone }) } : '';

/** A train of the portal for the editor; without one an empty train. */
export const getTrainSegment = (
  segment: RailSegment = {},
  landings: readonly Landing[] = [],
): Omit<TrainUISegment, 'id'> => {
  const { startLocationCode: from, stopLocationCode: to, trainNumber = '', operator } = segment;
  return {
    ...readJourney(segment, zonesOfRoute(segment, landings)),
    expanderLabel: flightCardTitle(from, to, trainNumber, localeStrings.defaultTrainTitle),
    railway: operator ? { name: operator } : '',
    trainNumber,
    departureRailwayStation: readStation(
      from,
      segment.startLocationName,
      segment.startLocationCodeType,
      segment.startLocationTimeZone,
    ),
    arrivalRailwayStation: readStation(
      to,
      segment.stopLocationName,
      segment.stopLocationCodeType,
      segment.stopLocationTimeZone,
    ),
    shouldCollapse: false,
    errors: noErrors(
      'railway',
      'trainNumber',
      'departureDate',
      'departureTime',
      'arrivalDate',
      'arrivalTime',
      'departureRailwayStation',
      'arrivalRailwayStation',
    ),
  };
};

/** Opens an itinerary of the portal in the editor. Reading it takes clock and language, so it is done here. */
export const setSelectedItineraryData = (itinerary: PortalItinerary) => {
  const landings = readLandings(itinerary);
  const toStay = (stay: HotelSegment) => getAccommodationSegment(stay, landings);
  const toTrain = (train: RailSegment) => getTrainSegment(train, landings);
  const toCar = (car: CarSegment) => getCarSegment(car, landings);
  const payload: SelectedItinerary = {
    id: itinerary.id,
    tripName: itinerary.tripName,
    recordLocator: itinerary.recordLocator,
    passengers: itinerary.passengers ?? [],
    flightSegments: convertToUIData(itinerary.airSegments, getAirUISegment),
    hotelSegments: convertToUIData(itinerary.hotelSegments, toStay),
    carSegments: convertToUIData(itinerary.carSegments, toCar),
    trainSegments: convertToUIData(itinerary.railSegments, toTrain),
  };
  return { type: TravelItineraryAction.SET_SELECTED_ITINERARY_DATA, payload };
};
