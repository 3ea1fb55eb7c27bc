import { joinDateAndTime } from '../editor/joinDateAndTime';
import type { AccommodationUISegment, FlightUISegment, PickedItem, TrainUISegment } from '../types';
import {
  findZone,
  fromPlaceClock,
  type Landing,
  type PartZones,
  toPlaceClock,
  zoneOfLast,
} from './placeClock';

const zoneOfAirport = (airport: PickedItem | ''): string | undefined =>
  airport ? findZone(airport.timeZone, airport.code) : undefined;

export const zonesOfFlight = ({ departureAirport, arrivalAirport }: FlightUISegment): PartZones => ({
  start: zoneOfAirport(departureAirport),
  end: zoneOfAirport(arrivalAirport),
});

/** Without a day and a time nobody knows when the traveller is there. */
const landingsOf = (flights: readonly FlightUISegment[]): Landing[] =>
  flights.flatMap((flight) => {
    const { arrivalDate, arrivalTime } = flight;
    if (arrivalDate === '' || arrivalTime === '') return [];
    const zone = zonesOfFlight(flight).end;
    return [{ at: fromPlaceClock(joinDateAndTime(arrivalDate, arrivalTime).valueOf(), zone), zone }];
  });

/** People type what the clock of the place shows, so it is compared with the clock of each landing. */
const zoneByClock = (
  date: AccommodationUISegment['checkInDate'],
  time: AccommodationUISegment['checkInTime'],
  flights: readonly FlightUISegment[],
): string | undefined => {
  if (date === '') return undefined;
  const clock = joinDateAndTime(date, time === '' ? date : time).valueOf();
  return zoneOfLast(landingsOf(flights).filter(({ at, zone }) => toPlaceClock(at, zone) <= clock));
};

export const zonesOfStay = (
  { checkInDate, checkInTime }: AccommodationUISegment,
  flights: readonly FlightUISegment[],
): PartZones => {
  const zone = zoneByClock(checkInDate, checkInTime, flights);
  return { start: zone, end: zone };
};

export const zonesOfTrain = (train: TrainUISegment, flights: readonly FlightUISegment[]): PartZones => {
  const { departureRailwayStation: from, arrivalRailwayStation: to } = train;
  const start =
    findZone(from ? from.timeZone : undefined) ??
    zoneByClock(train.departureDate, train.departureTime, flights);
  return { start, end: findZone(to ? to.timeZone : undefined) ?? start };
};
