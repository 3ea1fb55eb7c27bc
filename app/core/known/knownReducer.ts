import { createReducer, makeActionCreator } from '../store/createReducer';
import type { LoadName, LoadState } from './types';

interface Progress {
  load: LoadState;
  /** An answer has come, and nothing newer has been announced since. */
  isKnown: boolean;
}

export type KnownState = Partial<Record<LoadName, Progress>>;

interface KnownActions {
  SET_LOAD: { name: LoadName; load: LoadState };
  EXPECT_NEWS: { name: LoadName };
}

const action = makeActionCreator<KnownActions>();

export const setLoad = action('SET_LOAD', 'name', 'load');
/** Something new was announced, for instance by a push message: that there is none no longer holds. */
export const expectNews = action('EXPECT_NEWS', 'name');

export const unasked: Progress = { load: 'unasked', isKnown: false };

/** How far the questions to the services have got. */
export const knownReducer = createReducer<KnownState, KnownActions>({})({
  SET_LOAD: (state, { name, load }) => ({
    ...state,
    [name]: { load, isKnown: load === 'done' || state[name]?.isKnown === true },
  }),
  EXPECT_NEWS: (state, { name }) => ({ ...state, [name]: { ...unasked, ...state[name], isKnown: false } }),
});
