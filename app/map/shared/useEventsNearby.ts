import { useEffect, useRef } from 'react';

import { isDue } from '../../core/known/learn';
import { isBehind } from '../../core/lifecycle/isBehind';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { findEventList } from './knownEvents';
import { loadEvents } from './loadEvents';

/** Where the events are from, to some ten kilometres. Empty until somebody knows where the person is. */
const describePlace = ({ eventFeedReducer, geoLocationReducer: { places, isLost } }: RootState): string =>
  places.map(({ latitude, longitude }) => `${latitude.toFixed(1)} ${longitude.toFixed(1)}`).join() ||
  (isLost || eventFeedReducer.areFromEverywhere ? 'everywhere' : '');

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
  const place = useAppSelector(describePlace);
  const former = useRef(place);
  useEffect(() => {
    if (former.current && former.current !== place && !isBehind()) void dispatch(loadEvents());
    former.current = place;
  }, [dispatch, place]);
};
