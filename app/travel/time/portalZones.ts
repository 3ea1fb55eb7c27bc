import { hasOffset, readServiceTime } from '../../core/utils/instantOf';
import type { AirSegment, CarSegment, PortalItinerary, RailSegment } from '../types';
import { findZone, type Landing, type PartZones, toPlaceClock, zoneAt } from './placeClock';

type Times = Pick<AirSegment, 'startDateTimeUTC' | 'stopDateTimeUTC'>;

export const zonesOfFlight = (flight: AirSegment): PartZones => ({
  start: findZone(flight.startLocationTimeZone, flight.startLocationCode),
  end: findZone(flight.stopLocationTimeZone, flight.stopLocationCode),
});

export const readLandings = ({ airSegments }: PortalItinerary): Landing[] =>
  (airSegments ?? []).flatMap((flight) => {
    const at = readServiceTime(flight.stopDateTimeUTC);
    return at === undefined ? [] : [{ at, zone: zonesOfFlight(flight).end }];
  });

/** Of a hotel, and of whatever else names no zone. */
export const zoneOfPart = ({ startDateTimeUTC }: Times, landings: readonly Landing[]): string | undefined => {
  const start = readServiceTime(startDateTimeUTC);
  return start === undefined ? undefined : zoneAt(start, landings);
};

export const zonesOfRoute = (route: RailSegment | CarSegment, landings: readonly Landing[]): PartZones => {
  const start = findZone(route.startLocationTimeZone) ?? zoneOfPart(route, landings);
  return { start, end: findZone(route.stopLocationTimeZone) ?? start };
};

/** A time of the portal by the clock of its place. One without an offset is written by that clock already. */
export const readPlaceClock = (text = '', zone?: string): number | undefined => {
  const time = readServiceTime(text);
  return time === undefined || !hasOffset(text) ? time : toPlaceClock(time, zone);
};
