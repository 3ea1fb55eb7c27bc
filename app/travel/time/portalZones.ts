import { hasOffset, readServiceTime } from '../../core/utils/instantOf';
import type { AirSegment, CarSegment, PortalItinerary, RailSegment } from '../types';
import { findZone, type Landing, toPlaceClock, zoneAt } from './placeClock';

type Times = Pick<AirSegment, 'startDateTimeUTC' | 'stopDateTimeUTC'>;

interface Zones {
  start?: string;
  stop?: string;
}

export const zonesOfFlight = (flight: AirSegment): Zones => ({
  start: findZone(flight.startLocationTimeZone, flight.startLocationCode),
  stop: findZone(flight.stopLocationTimeZone, flight.stopLocationCode),
});

export const readLandings = ({ airSegments }: PortalItinerary): Landing[] =>
  (airSegments ?? []).flatMap((flight) => {
    const at = readServiceTime(flight.stopDateTimeUTC);
    return at === undefined ? [] : [{ at, zone: zonesOfFlight(flight).stop }];
  });

/** Of a hotel, and of whatever else names no zone. */
export const zoneOfPart = ({ startDateTimeUTC }: Times, landings: readonly Landing[]): string | undefined => {
  const start = readServiceTime(startDateTimeUTC);
  return start === undefined ? undefined : zoneAt(start, landings);
};

export const zonesOfRoute = (route: RailSegment | CarSegment, landings: readonly Landing[]): Zones => {
  const start = findZone(route.startLocationTimeZone) ?? zoneOfPart(route, landings);
  return { start, stop: findZone(route.stopLocationTimeZone) ?? start };
};

/** A time of the portal by the clock of its place. One without an offset is written by that clock already. */
export const readPlaceClock = (text = '', zone?: string): number | undefined => {
  const time = readServiceTime(text);
  return time === undefined || !hasOffset(text) ? time : toPlaceClock(time, zone);
};
