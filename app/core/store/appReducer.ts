import type { ApplicationStateName } from '../../platform/applicationState.types';
import { type AppAction, createReducer, makeActionCreator, payloadInto } from './createReducer';

export interface AppState {
  isLoading: boolean;
  isSessionExpired?: boolean;
  appState?: ApplicationStateName;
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
  appState: undefined,
  isHideToolbar: true,
  isFirstInstall: undefined,
};

export const showHideLoader = makeActionCreator<[isVisible: boolean]>('SHOW_HIDE_LOADER', 'isVisible');
export const toggleSessionExpiration = makeActionCreator<[isSessionExpired: boolean]>(
  'TOGGLE_SESSION_EXPIRATION',
  'isSessionExpired',
);
export const setAppState = makeActionCreator<[appState: ApplicationStateName]>('SET_APP_STATE', 'appState');
export const showToolbar = makeActionCreator('SHOW_TOOLBAR');
export const hideToolbar = makeActionCreator('HIDE_TOOLBAR');
/** True hides the tab bar. */
export const setShowToolbar = makeActionCreator<[isHidden: boolean]>('SET_SHOW_TOOLBAR', 'payload');
export const setIsFirstInstall = makeActionCreator<[isFirst: boolean]>('SET_IS_FIRST_INSTALL', 'payload');

/** Every slice starts anew. A sign-out doesn't send it: the device's own facts outlive a person. */
export const logout = makeActionCreator('LOG_OUT');

// The push slice handles these three.
export const onPushEventPending = makeActionCreator<[payload: unknown]>('ON_PUSH_EVENT_PENDING', 'payload');
export const onPushEventComplete = makeActionCreator<[payload: unknown]>('ON_PUSH_EVENT_COMPLETE', 'payload');
export const onPushEventOpened = (payload: OpenedPushEvent): AppAction => ({
  type: 'ON_PUSH_EVENT_OPENED',
  payload,
});

const into = payloadInto<AppState>();

export const appReducer = createReducer(initialState, {
  SHOW_HIDE_LOADER: (state, { isVisible }: { isVisible: boolean }) => ({ ...state, isLoading: isVisible }),
  TOGGLE_SESSION_EXPIRATION: (state, { isSessionExpired }: { isSessionExpired: boolean }) => ({
    ...state,
    isSessionExpired,
  }),
  SET_APP_STATE: (state, { appState }: { appState: ApplicationStateName }) => ({ ...state, appState }),
  SHOW_TOOLBAR: (state) => ({ ...state, isHideToolbar: false }),
  HIDE_TOOLBAR: (state) => ({ ...state, isHideToolbar: true }),
  SET_SHOW_TOOLBAR: into('isHideToolbar'),
  SET_IS_FIRST_INSTALL: into('isFirstInstall'),
});
