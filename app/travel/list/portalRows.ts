import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { readLandings, readPlaceClock, zoneOfPart, zonesOfFlight, zonesOfRoute } from '../time/portalZones';
import type { PortalItinerary } from '../types';

export interface PortalRow {
  tripName: string;
  /** By the clocks of the places, as they stand on the tickets; absent when no segment says it. */
  startTime?: number;
  endTime?: number;
  itinerary: PortalItinerary;
}

const retrieveItineraryStartAndEndTimes = (
  itinerary: PortalItinerary,
): Pick<PortalRow, 'startTime' | 'endTime'> => {
  const { hotelSegments = [], airSegments = [], railSegments = [], carSegments = [] } = itinerary;
  const landings = readLandings(itinerary);
  const parts = [
    ...hotelSegments.map((stay) => {
      const zone = zoneOfPart(stay, landings);
      return { part: stay, zones: { start: zone, end: zone } };
    }),
    ...airSegments.map((flight) => ({ part: flight, zones: zonesOfFlight(flight) })),
    ...[...railSegments, ...carSegments].map((route) => ({
      part: route,
      zones: zonesOfRoute(route, landings),
    })),
  ];
  const starts = parts.flatMap(({ part, zones }) => readPlaceClock(part.startDateTimeUTC, zones.start) ?? []);
  const ends = parts.flatMap(({ part, zones }) => readPlaceClock(part.stopDateTimeUTC, zones.end) ?? []);
  return {
    ...(starts.length > 0 && { startTime: Math.min(...starts) }),
    ...(ends.length > 0 && { endTime: Math.max(...ends) }),
  };
};

/** The next trip first, or the last one that has ended; a trip without times goes last. */
export const retrieveTravelItemData = (
  itineraries: readonly PortalItinerary[],
  tab: TRAVEL_ITINERARY_TABS,
): PortalRow[] => {
  const rows = itineraries.map((itinerary) => ({
    tripName: itinerary.tripName,
    ...retrieveItineraryStartAndEndTimes(itinerary),
    itinerary,
  }));
  return tab === TRAVEL_ITINERARY_TABS.UPCOMING
    ? rows.sort((a, b) => (a.startTime ?? Infinity) - (b.startTime ?? Infinity) || 0)
    : rows.sort((a, b) => (b.endTime ?? -Infinity) - (a.endTime ?? -Infinity) || 0);
};
