import { createReducer, makeActionCreator } from '../store/createReducer';
import type { RootState } from '../store/types';
import { isNone, type Known, type LoadState } from './known';

/** What several places read, each from one service. The values stand in the slices of the areas. */
export type LoadName =
  | 'organisationAlerts'
  | 'communityAlerts'
  | 'checkInRequests'
  | 'communityEvents'
  | 'eventReports'
  | 'riskAccount'
  | 'senderMenu'
  | 'checkIn'
  | 'timers'
  | 'agencyTrips';

interface Progress {
  load: LoadState;
  /** An answer has come, and nothing newer has been announced since. */
  isKnown: boolean;
}

export type KnownState = Partial<Record<LoadName, Progress>>;

export interface KnownActions {
  SET_LOAD: { name: LoadName; load: LoadState };
  EXPECT_NEWS: { name: LoadName };
}

const action = makeActionCreator<KnownActions>();

export const setLoad = action('SET_LOAD', 'name', 'load');
/** Something new was announced, for instance by a push message: that there is none no longer holds. */
export const expectNews = action('EXPECT_NEWS', 'name');

const unasked: Progress = { load: 'unasked', isKnown: false };

const progressOf = (state: KnownState, name: LoadName): Progress => state[name] ?? unasked;

/** How far the questions to the services have got. */
export const knownReducer = createReducer<KnownState, KnownActions>({})({
  SET_LOAD: (state, { name, load }) => ({
    ...state,
    [name]: { load, isKnown: load === 'done' || progressOf(state, name).isKnown },
  }),
  EXPECT_NEWS: (state, { name }) => ({ ...state, [name]: { ...progressOf(state, name), isKnown: false } }),
});

/** Joins a value of some slice to what is known of it. What lies on the phone already counts before any answer. */
export const readKnown = <Value>(state: RootState, name: LoadName, value: Value): Known<Value> => {
  const { load, isKnown } = progressOf(state.knownReducer, name);
  return { value: isKnown || !isNone(value) ? value : undefined, load };
};
