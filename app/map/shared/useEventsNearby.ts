import { useEffect, useRef } from 'react';

import { isDue } from '../../core/known/learn';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { applicationState } from '../../platform/device/applicationState';
import { findEventList } from './knownEvents';
import { loadEvents } from './loadEvents';

/** A tenth of a degree is some ten kilometres. */
const describePlace = ({ geoLocationReducer: { places, isLost } }: RootState): string =>
  isLost
    ? 'lost'
    : places.map(({ latitude, longitude }) => `${latitude.toFixed(1)} ${longitude.toFixed(1)}`).join();

/** Events of everywhere, and now somebody knows where the person is. */
const areUnplaced = ({ eventFeedReducer, geoLocationReducer }: RootState): boolean =>
  eventFeedReducer.areFromEverywhere && geoLocationReducer.places.length > 0;

/** The person is elsewhere: events that were chosen for another place, or for none, are chosen anew. */
const useEventsHere = (): void => {
  const dispatch = useAppDispatch();
  const place = useAppSelector(describePlace);
  const mustChoose = useAppSelector(areUnplaced);
  const former = useRef(place);
  useEffect(() => {
    const hasMoved = former.current !== '' && former.current !== place;
    former.current = place;
    if (hasMoved || mustChoose) void dispatch(loadEvents());
  }, [dispatch, place, mustChoose]);
};

const lookPauseMs = 30 * Time.second;

/**
 * For a screen with the events around the person: nobody should go on reading what the warning was at first. Not every feed
 * has a connection that tells of changes.
 */
export const useEventsNearby = (): void => {
  const dispatch = useAppDispatch();
  const list = useAppSelector(findEventList);
  useEventsHere();
  useEffect(() => {
    const look = () => void (list && isDue(list) && dispatch(loadEvents()));
    look();
    // While nobody looks, a message that wakes the application wakes its timers, too.
    const looking = setInterval(() => applicationState.current() === 'background' || look(), lookPauseMs);
    return () => clearInterval(looking);
  }, [dispatch, list]);
};
