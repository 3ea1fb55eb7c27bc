import { useEffect } from 'react';

import { expectNews } from '../../core/known/knownReducer';
import { isDue } from '../../core/known/learn';
import type { LoadName } from '../../core/known/types';
import { useIsBehind } from '../../core/lifecycle/isBehind';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { getDistance } from '../../core/utils/geodesy';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';
import { findEventList, mostReports } from './knownEvents';
import { loadEvents } from './loadEvents';

/** Where the person is, to some ten kilometres. Empty while their phone is looked for. */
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

/** What the events were last asked for. Like them it outlives the screen. */
let asked = { place: '', places: [] as readonly Coordinates[], reachKm: Infinity, at: Infinity };

const nearKm = 5;

/** A rough position goes to and fro, maybe over the line between two places. */
const isNear = ({ geoLocationReducer: { places } }: RootState): boolean =>
  places.length > 0 &&
  places.length === asked.places.length &&
  places.every((each, at) => getDistance(each, asked.places[at] ?? each, 'km') < nearKm);

/** After that time, that nothing happens was true then. */
const allClearMs = 10 * Time.minute;

/**
 * As long as nobody knows the place, the events of everywhere are asked for, and that answer holds in any place. But the phone
 * keeps only so many reports, and may have left out the nearest ones.
 */
const holdsEverywhere = ({ eventsRIReducer }: RootState): boolean =>
  asked.place === '' && eventsRIReducer.proximityFeedEvents.length < mostReports;

/** Loads the events where they are due, and at once for another place or a greater distance. */
const lookForEvents =
  (list: LoadName, place: string, reachKm: number): AppThunk =>
  (dispatch, getState) => {
    const { places } = getState().geoLocationReducer;
    const isStillNear = isNear(getState());
    const isSamePlace = place === asked.place || isStillNear || holdsEverywhere(getState());
    const isNewQuestion = !isSamePlace || reachKm > asked.reachKm || Date.now() - asked.at > allClearMs;
    asked = { place, places: isStillNear ? asked.places : places, reachKm, at: Date.now() };
    // That nothing happens was the answer to the former question.
    if (isNewQuestion) dispatch(expectNews(list));
    if (isNewQuestion || isDue(list)) void dispatch(loadEvents());
  };

const lookPauseMs = 30 * Time.second;

/**
 * For a screen with the events around the person: they are loaded wherever the person goes, and when they are a minute old.
 * Not every feed has a connection that tells of changes, and nobody should go on reading what the warning was at first.
 */
export const useEventsNearby = (): void => {
  const dispatch = useAppDispatch();
  const list = useAppSelector(findEventList);
  const place = useAppSelector(describePlace);
  const reachKm = useAppSelector(findReachKm);
  const isResting = useIsBehind();
  useEffect(() => {
    if (!list || isResting) return undefined;
    const look = () => dispatch(lookForEvents(list, place, reachKm));
    look();
    const looking = setInterval(look, lookPauseMs);
    return () => clearInterval(looking);
  }, [dispatch, list, place, reachKm, isResting]);
};
