import { useMemo } from 'react';

import type { PersonPosition } from '../../core/location/geoLocationReducer';
import { useAppSelector } from '../../core/store/useAppSelector';
import type { RIFeedMapEvent } from '../../risk-intelligence/types';
import type { FeedEvent } from '../types';
import { getEventDistance } from './eventDistance';
import { isOver, sortFeedEventsByMostRecent } from './feedEventLists';
import { hasReports } from './loadEvents';

/** A report as the lists and the cards take it. */
export const toFeedEvent = (report: RIFeedMapEvent): FeedEvent => ({ ...report, detailKey: report.id });

/** The service sends reports from everywhere as long as it doesn't know where the person is. The phone may. */
const useReportsNearby = (): FeedEvent[] => {
  const reports = useAppSelector((state) => state.eventsRIReducer.proximityFeedEvents);
  const position = useAppSelector((state) => state.geoLocationReducer.position);
  const { filters, measurement } = useAppSelector((state) => state.settingsReducer);
  const reach = Number(filters.distance) || Infinity;
  return useMemo(
    () =>
      reports
        .map(toFeedEvent)
        .filter((event) => (getEventDistance(event, position, measurement ?? undefined) ?? 0) <= reach),
    [reports, position, measurement, reach],
  );
};

/** What happens around the person, newest first: the reports of their risk-intelligence account, else the feed. */
export const useFeedEvents = (): FeedEvent[] => {
  const feedEvents = useAppSelector((state) => state.eventFeedReducer.feedEvents);
  const reports = useReportsNearby();
  const areReports = useAppSelector(hasReports);
  return useMemo(
    () => sortFeedEventsByMostRecent(areReports ? reports : Object.values(feedEvents)),
    [feedEvents, reports, areReports],
  );
};

/** The nearest event that isn't over. */
export const findNearest = (
  events: readonly FeedEvent[],
  position: PersonPosition | null | undefined,
): FeedEvent | undefined => {
  let nearest: FeedEvent | undefined;
  let least = Infinity;
  for (const event of events) {
    const distance = getEventDistance(event, position) ?? Infinity;
    if (distance >= least || isOver(event)) continue;
    [nearest, least] = [event, distance];
  }
  return nearest;
};
