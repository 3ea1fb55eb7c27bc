import { TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { readServiceTime } from '../../core/utils/instantOf';
import type { PortalItinerary } from '../types';

export interface PortalRow {
  tripName: string;
  /** Milliseconds; absent when no segment says it. */
  startTime?: number;
  endTime?: number;
  itinerary: PortalItinerary;
}

const readTimes = (texts: (string | undefined)[]): number[] =>
  texts.map((text) => readServiceTime(text)).filter((time) => time !== undefined);

const retrieveItineraryStartAndEndTimes = (
  itinerary: PortalItinerary,
): Pick<PortalRow, 'startTime' | 'endTime'> => {
  const { hotelSegments = [], airSegments = [], railSegments = [], carSegments = [] } = itinerary;
  const segments = [...hotelSegments, ...airSegments, ...railSegments, ...carSegments];
  const starts = readTimes(segments.map(({ startDateTimeUTC }) => startDateTimeUTC));
  const ends = readTimes(segments.map(({ stopDateTimeUTC }) => stopDateTimeUTC));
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
