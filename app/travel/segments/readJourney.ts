import type { AirSegment, JourneyTimes, RailSegment, RouteDirection } from '../types';
import { readDateTime } from './readDateTime';
import { nameDirection, routeData } from './routeData';

interface Journey extends JourneyTimes {
  routeDirection: RouteDirection;
}

/** What flights and trains share. Date and time of one moment hold the same value. */
export const readJourney = (segment: AirSegment | RailSegment): Journey => {
  const departure = readDateTime(segment.startDateTimeUTC);
  const arrival = readDateTime(segment.stopDateTimeUTC);
  return {
    routeDirection: nameDirection(routeData[segment.returnSegment === true ? 0 : 1]),
    departureDate: departure,
    departureTime: departure,
    arrivalDate: arrival,
    arrivalTime: arrival,
  };
};
