import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';

import type { Known } from '../../core/known/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import type { RIFeedMapEvent } from '../../risk-intelligence/types';
import type { FeedEvent } from '../types';
import { filterFeedEventsByDistance } from './eventDistance';
import { sortFeedEventsByMostRecent } from './feedEventLists';
import { hasReports, readEvents } from './knownEvents';

/** A report as the lists and the cards take it. */
const toFeedEvent = (report: RIFeedMapEvent): FeedEvent => ({ ...report, detailKey: report.id });

/**
 * The service measures from where the phone has last reported, and sends reports from everywhere when it never did. What is
 * near, the phone knows better.
 */
const useReportsNearby = (): FeedEvent[] => {
  const reports = useAppSelector((state) => state.eventsRIReducer.proximityFeedEvents);
  const places = useAppSelector((state) => state.geoLocationReducer.places);
  const isLost = useAppSelector((state) => state.geoLocationReducer.isLost);
  const { distance: measurementDistance } = useAppSelector((state) => state.settingsReducer.filters);
  const measurement = useAppSelector((state) => state.settingsReducer.measurement);
  return useMemo(() => {
    const events = reports.map(toFeedEvent);
    // From where the service measures, the person may have gone as well.
    if (isLost) return events.map((event) => ({ ...event, distance: undefined }));
    return filterFeedEventsByDistance(events, { measurement, measurementDistance }, places);
  }, [reports, places, isLost, measurement, measurementDistance]);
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

/** What is known of such events: that nothing happens is said only when somebody has answered so. */
export const useKnownEvents = (events: readonly FeedEvent[]): Known<readonly FeedEvent[] | null> =>
  useAppSelector((state) => readEvents(state, events), shallowEqual);
