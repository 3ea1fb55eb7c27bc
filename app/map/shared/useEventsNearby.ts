import { useEffect } from 'react';

import { expectNews } from '../../core/known/knownReducer';
import { isDue } from '../../core/known/learn';
import { isBehind, useIsBehind } from '../../core/lifecycle/isBehind';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import { findEventList, mostReports } from './knownEvents';
import { loadEvents } from './loadEvents';

/** Where the events are from, to some ten kilometres. Empty until somebody knows where the person is. */
const describePlace = ({ eventFeedReducer, geoLocationReducer }: RootState): string => {
  const { places, isLost } = geoLocationReducer;
  return (
    places.map(({ latitude, longitude }) => `${latitude.toFixed(1)} ${longitude.toFixed(1)}`).join() ||
    (isLost || eventFeedReducer.areFromEverywhere ? 'everywhere' : '')
  );
};

/** How far the person wants to look. */
const findReachKm = ({ settingsReducer: { filters, measurement } }: RootState): number =>
  Number(getDistanceInKm(filters.distance, measurement)) || Infinity;

/** The phone keeps no more: those that were chosen without a place may leave out the nearest ones. */
const areReportsCut = ({ eventsRIReducer }: RootState): boolean =>
  eventsRIReducer.proximityFeedEvents.length >= mostReports;

/** What the events that are known were asked for. They stay when their screen is left. */
let asked = { place: '', reachKm: Infinity };

/**
 * Loads the events for another place, and for a greater distance. What was said before, above all that nothing happens,
 * doesn't hold there.
 */
const useChangeOfPlace = (): void => {
  const dispatch = useAppDispatch();
  const list = useAppSelector(findEventList);
  const place = useAppSelector(describePlace);
  const reachKm = useAppSelector(findReachKm);
  const areCut = useAppSelector(areReportsCut);
  const isResting = useIsBehind();
  useEffect(() => {
    if (!list || isResting) return;
    const isElsewhere = place !== asked.place && (asked.place !== '' || areCut);
    const isAnswered = !isElsewhere && reachKm <= asked.reachKm;
    asked = { place, reachKm };
    if (isAnswered) return;
    dispatch(expectNews(list));
    void dispatch(loadEvents());
  }, [dispatch, list, place, reachKm, areCut, isResting]);
};

const lookPauseMs = 30 * Time.second;

/**
 * For a screen with the events around the person: they are loaded wherever the person goes, and when they are a minute old.
 * Not every feed has a connection that tells of changes, and nobody should go on reading what the warning was at first.
 */
export const useEventsNearby = (): void => {
  const dispatch = useAppDispatch();
  const list = useAppSelector(findEventList);
  useEffect(() => {
    const look = () => void (list && isDue(list) && dispatch(loadEvents()));
    look();
    const looking = setInterval(() => isBehind() || look(), lookPauseMs);
    return () => clearInterval(looking);
  }, [dispatch, list]);
  useChangeOfPlace();
};
