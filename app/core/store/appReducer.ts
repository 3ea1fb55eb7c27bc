import { isSignedIn, type SessionActions } from '../session/sessionReducer';
import { createReducer, makeActionCreator, payloadInto } from './createReducer';
import type { RootState } from './types';

export interface AppState {
  isLoading: boolean;
  /** The last session has ended by itself. */
  isSessionExpired?: boolean;
  /** The tab bar is hidden. */
  isHideToolbar: boolean;
  /** The first start of this version and build; unset until the start-up has checked it. */
  isFirstInstall?: boolean;
}

/** What a tapped notification carries. */
export interface OpenedPushEvent {
  Id: string;
  Type?: string;
}

const initialState: AppState = {
  isLoading: false,
  isSessionExpired: undefined,
  isHideToolbar: true,
  isFirstInstall: undefined,
};

export interface AppActions {
  SHOW_HIDE_LOADER: { isVisible: boolean };
  SHOW_TOOLBAR: object;
  HIDE_TOOLBAR: object;
  SET_SHOW_TOOLBAR: { payload: boolean };
  SET_IS_FIRST_INSTALL: { payload: boolean };
  LOG_OUT: object;
  ON_PUSH_EVENT_OPENED: { payload: OpenedPushEvent };
}

const action = makeActionCreator<AppActions>();

export const showHideLoader = action('SHOW_HIDE_LOADER', 'isVisible');
export const showToolbar = action('SHOW_TOOLBAR');
export const hideToolbar = action('HIDE_TOOLBAR');
/** True hides the tab bar. */
export const setShowToolbar = action('SET_SHOW_TOOLBAR', 'payload');
export const setIsFirstInstall = action('SET_IS_FIRST_INSTALL', 'payload');

/** Every slice starts anew, as after a restart. A sign-out doesn't send it: the device's own facts outlive a person. */
export const logout = action('LOG_OUT');

/** The push slice handles it. */
export const onPushEventOpened = action('ON_PUSH_EVENT_OPENED', 'payload');

export const hasTabBar = (state: RootState): boolean => isSignedIn(state) && !state.appReducer.isHideToolbar;

const into = payloadInto<AppState>();

export const appReducer = createReducer<AppState, AppActions & SessionActions>(initialState)({
  SHOW_HIDE_LOADER: (state, { isVisible }) => ({ ...state, isLoading: isVisible }),
  SET_SESSION: (state, { session }) => ({
    ...state,
    isSessionExpired: session.who === 'nobody' && session.last !== undefined && !session.hasLeft,
  }),
  SHOW_TOOLBAR: (state) => ({ ...state, isHideToolbar: false }),
  HIDE_TOOLBAR: (state) => ({ ...state, isHideToolbar: true }),
  SET_SHOW_TOOLBAR: into('isHideToolbar'),
  SET_IS_FIRST_INSTALL: into('isFirstInstall'),
});
