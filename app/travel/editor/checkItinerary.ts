import { TRAVEL_ITINERARY_OPTIONS } from '../../core/config/Constants';
import { countryList } from '../../core/places/countryList.data';
import type { AppThunk } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import {
  setErrorsFlightSegments,
  setErrorsHotelSegments,
  setErrorsTrainSegments,
  updateAllSegmentsData,
} from '../state/segmentsReducer';
import { setActivatedItineraryOption, setErrorsTravelPurpose } from '../state/TravelItineraryReducer';
import { zonesOfFlight } from '../time/editorZones';
import { fromPlaceClock } from '../time/placeClock';
import type {
  AccommodationUISegment,
  FlightUISegment,
  JourneyTimes,
  PickedItem,
  TrainUISegment,
  UITimeValue,
} from '../types';
import { joinDateAndTime } from './joinDateAndTime';

type Errors = Record<string, string>;
type Problem = TextKey | undefined;

export const isRequiredFieldEmpty = (value: unknown): boolean => {
  if (value === undefined || value === null) return true;
  if (typeof value === 'object') return Object.keys(value).length === 0;
  return String(value).trim() === '';
};

export const isAlphaNumericWithSpaces = (text: string): boolean => /^[A-Za-z0-9\s]+$/.test(text);

const missing = (value: unknown): Problem => (isRequiredFieldEmpty(value) ? 'isRequired' : undefined);

const checkNumber = (text: string): Problem =>
  missing(text) ?? (isAlphaNumericWithSpaces(text) ? undefined : 'isAlphaNumericText');

const isSet = (...values: UITimeValue[]): boolean => values.every((value) => value !== '');

export const startDateGreaterThanEndDate = (start: UITimeValue, end: UITimeValue): boolean =>
  isSet(start, end) && dayjs(start).isAfter(end, 'day');

/** Of a time of day only the clock counts: a picked one can lie on another day than its date. */
const minuteOfDay = (time: UITimeValue): number => dayjs(time).hour() * 60 + dayjs(time).minute();

export const startTimeGreaterThanEndTime = (
  startDate: UITimeValue,
  endDate: UITimeValue,
  startTime: UITimeValue,
  endTime: UITimeValue,
): boolean =>
  isSet(startDate, endDate) &&
  dayjs(startDate).isSame(endDate, 'day') &&
  minuteOfDay(startTime) >= minuteOfDay(endTime);

interface Span {
  startDate: UITimeValue;
  startTime: UITimeValue;
  endDate: UITimeValue;
  endTime: UITimeValue;
}

/** A wrong order is told at both ends. */
const checkSpan = (span: Span, wrongDay: TextKey, wrongTime: TextKey) => {
  const { startDate, startTime, endDate, endTime } = span;
  const day = startDateGreaterThanEndDate(startDate, endDate) ? wrongDay : undefined;
  const time =
    isSet(startTime, endTime) && startTimeGreaterThanEndTime(startDate, endDate, startTime, endTime)
      ? wrongTime
      : undefined;
  return {
    startDate: missing(startDate) ?? day,
    endDate: missing(endDate) ?? day,
    startTime: missing(startTime) ?? time,
    endTime: missing(endTime) ?? time,
  };
};

const checkJourney = (journey: JourneyTimes): Record<keyof JourneyTimes, Problem> => {
  const found = checkSpan(
    {
      startDate: journey.departureDate,
      startTime: journey.departureTime,
      endDate: journey.arrivalDate,
      endTime: journey.arrivalTime,
    },
    'DepartureDateGreaterThanArrivalDate',
    'DepartureTimeGreaterThanArrivalTime',
  );
  return {
    departureDate: found.startDate,
    departureTime: found.startTime,
    arrivalDate: found.endDate,
    arrivalTime: found.endTime,
  };
};

const longitudeOf = (airport: PickedItem | ''): number | undefined =>
  countryList.find(({ name }) => airport && name === airport.country)?.centerPoint[0];

/** On the way east over the Pacific. Nobody is kept from a trip by an airport of which the country isn't known. */
const crossesDateLine = ({ departureAirport, arrivalAirport }: FlightUISegment): boolean => {
  const [start, end] = [longitudeOf(departureAirport), longitudeOf(arrivalAirport)];
  return start === undefined || end === undefined || start - end > 180;
};

/** By the clocks of both airports, where they are known: a short flight to the west can land before it has left. */
const isInOrder = (flight: FlightUISegment): boolean => {
  const { departureDate, departureTime, arrivalDate, arrivalTime } = flight;
  const { start, end } = zonesOfFlight(flight);
  if (!start || !end || !isSet(departureDate, departureTime, arrivalDate, arrivalTime)) return false;
  const departure = fromPlaceClock(joinDateAndTime(departureDate, departureTime).valueOf(), start);
  return departure < fromPlaceClock(joinDateAndTime(arrivalDate, arrivalTime).valueOf(), end);
};

/**
 * People type the times of their ticket, each by the clock of its place. Over the date line a flight lands up to a day before
 * it has left.
 */
const checkFlightTimes = (flight: FlightUISegment) => {
  const { arrivalDate } = flight;
  if (isInOrder(flight)) return {};
  if (!arrivalDate || !crossesDateLine(flight)) return checkJourney(flight);
  return checkJourney({ ...flight, arrivalDate: dayjs(arrivalDate).add(1, 'day').valueOf() });
};

/** The texts of the fields that have a problem. */
const textsOf = (problems: Record<string, Problem>): Errors =>
  Object.fromEntries(
    Object.entries(problems).flatMap(([field, problem]) =>
      problem ? [[field, localeStrings[problem]]] : [],
    ),
  );

const checkFlight = (segment: FlightUISegment): Errors =>
  textsOf({
    ...checkFlightTimes(segment),
    airLine: missing(segment.airLine),
    flightNumber: checkNumber(segment.flightNumber),
    departureAirport: missing(segment.departureAirport),
    arrivalAirport: missing(segment.arrivalAirport),
  });

const checkTrain = (segment: TrainUISegment): Errors =>
  textsOf({
    ...checkJourney(segment),
    railway: missing(segment.railway),
    trainNumber: checkNumber(segment.trainNumber),
    departureRailwayStation: missing(segment.departureRailwayStation),
    arrivalRailwayStation: missing(segment.arrivalRailwayStation),
  });

const checkStay = (segment: AccommodationUISegment): Errors => {
  const found = checkSpan(
    {
      startDate: segment.checkInDate,
      startTime: segment.checkInTime,
      endDate: segment.checkOutDate,
      endTime: segment.checkOutTime,
    },
    'CheckInDateGreaterThanCheckoutDate',
    'CheckInTimeGreaterThanCheckoutTime',
  );
  return textsOf({
    accommodationName: missing(segment.accommodationName),
    checkInDate: found.startDate,
    checkInTime: found.startTime,
    checkOutDate: found.endDate,
    checkOutTime: found.endTime,
    address: missing(segment.address),
  });
};

const hasErrors = (errors: Errors): boolean => Object.keys(errors).length > 0;

const checkPurpose = ({ text }: { text: string }): Errors => textsOf({ recordLocator: checkNumber(text) });

/** Puts a message at every field that needs one. Returns the first section with a problem, if there is any. */
export const checkItinerary = (): AppThunk<TextKey | undefined> => (dispatch, getState) => {
  const { recordLocator, flightSegments, hotelSegments, trainSegments } = getState().TravelItineraryReducer;
  const check = <Segment extends { id: number }>(
    segments: Segment[],
    find: (segment: Segment) => Errors,
    set: (id: number, errors: Errors) => { type: string },
  ): boolean =>
    segments.filter((segment) => {
      const errors = find(segment);
      dispatch(set(segment.id, errors));
      return hasErrors(errors);
    }).length > 0;
  const purpose = checkPurpose(recordLocator);
  dispatch(setErrorsTravelPurpose(purpose));
  const sections: [TextKey, boolean][] = [
    ['travelPurpose', hasErrors(purpose)],
    ['flightSegments', check(flightSegments, checkFlight, setErrorsFlightSegments)],
    ['accommodationSegments', check(hotelSegments, checkStay, setErrorsHotelSegments)],
    ['trainSegments', check(trainSegments, checkTrain, setErrorsTrainSegments)],
  ];
  return sections.find(([, hasProblem]) => hasProblem)?.[0];
};

/** A message goes, or changes, when its field is mended; new ones wait for the next check of the whole itinerary. */
export const dropSolvedProblems = (): AppThunk => (dispatch, getState) => {
  const { recordLocator, flightSegments, hotelSegments, trainSegments } = getState().TravelItineraryReducer;
  const refresh = <Segment extends { id: number; errors: Errors }>(
    segments: Segment[],
    find: (segment: Segment) => Errors,
    set: (id: number, errors: Errors) => { type: string },
  ): void =>
    segments.forEach((segment) => {
      const shown = Object.entries(segment.errors).filter(([, message]) => message);
      if (shown.length === 0) return;
      const found = find(segment);
      if (shown.every(([field, message]) => found[field] === message)) return;
      dispatch(set(segment.id, Object.fromEntries(shown.map(([field]) => [field, found[field] ?? '']))));
    });
  const purpose = checkPurpose(recordLocator);
  const message = recordLocator.errorMessage;
  if (message && purpose.recordLocator !== message) dispatch(setErrorsTravelPurpose(purpose));
  refresh(flightSegments, checkFlight, setErrorsFlightSegments);
  refresh(hotelSegments, checkStay, setErrorsHotelSegments);
  refresh(trainSegments, checkTrain, setErrorsTrainSegments);
};

const { TRANSPORTATION, ACCOMMODATION, TRAIN } = TRAVEL_ITINERARY_OPTIONS;

/** Brings the messages into view: unfolds their cards, and turns to the first kind with one if the shown one has none. */
export const showProblems = (): AppThunk => (dispatch, getState) => {
  const { flightSegments, hotelSegments, trainSegments, carSegments, activatedItineraryOption } =
    getState().TravelItineraryReducer;
  const isWrong = ({ errors }: { errors: Errors }): boolean => Object.values(errors).some(Boolean);
  const unfold = <Segment extends { errors: Errors; shouldCollapse: boolean }>(segments: Segment[]) =>
    segments.map((segment) => (isWrong(segment) ? { ...segment, shouldCollapse: false } : segment));
  dispatch(
    updateAllSegmentsData({
      flightSegments: unfold(flightSegments),
      hotelSegments: unfold(hotelSegments),
      trainSegments: unfold(trainSegments),
      carSegments,
    }),
  );
  const wrongKinds: TRAVEL_ITINERARY_OPTIONS[] = [
    ...(flightSegments.some(isWrong) ? [TRANSPORTATION] : []),
    ...(hotelSegments.some(isWrong) ? [ACCOMMODATION] : []),
    ...(trainSegments.some(isWrong) ? [TRAIN] : []),
  ];
  const [first] = wrongKinds;
  if (first && !wrongKinds.includes(activatedItineraryOption)) dispatch(setActivatedItineraryOption(first));
};
