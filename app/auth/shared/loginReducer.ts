import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { marksOf, type SessionActions } from '../../core/session/sessionReducer';
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { EventTimer } from '../../safety/types';

/** A bare environment name, or a row of the region selector. */
export type EnvironmentChoice = string | { env: string };

export interface LoginState {
  workSpaceName?: string;
  username?: string;
  // These five say by their own names what the session says.
  isLoggedIn: boolean;
  /** How the person signed in: as INITIATOR or RECIPIENT. */
  loginType: string;
  /** Which side the application shows. */
  userType: string;
  /** The portal's pages are those of a signed-in sender. */
  isAuthView: boolean;
  /** No session on the console runs. */
  isSessionExpired: boolean;
  /** Brand of the sign-in screens' logo. */
  brand: string;
  /** The session on the console is about to end, or has ended, and the person hasn't read so yet. Absent before the first time. */
  showDialog?: boolean;
  isValidateBtnDisabled: boolean;
  /** The marked region, until it is confirmed. */
  environmentToSelect: EnvironmentChoice;
  /** The pages of the last person's portals that are being signed out; nobody opens them before that is done. */
  portalsToLeave: readonly string[];
  /** It still ran when its person was signed out: the service counts on. */
  leftTimer?: EventTimer;
  /** The panic that they had declared went on, too. */
  hasLeftPanic?: boolean;
}

const initialState: LoginState = {
  workSpaceName: undefined,
  username: undefined,
  isLoggedIn: false,
  loginType: Constants.INITIATOR,
  userType: Constants.INITIATOR,
  brand: Constants.HALVERN,
  isAuthView: false,
  isSessionExpired: false,
  isValidateBtnDisabled: true,
  environmentToSelect: StorageKeys.CURRENT_ENVIRONMENT,
  portalsToLeave: [],
};

export interface LoginActions {
  USER_SET_WORKSPACE: { workSpaceName: string };
  USER_SET_USERNAME: { username: string };
  SET_BRANDING: { brand: string };
  SHOW_SESSION_TIMEOUT_DIALOG: { showDialog: boolean };
  DISABLE_VALIDATE_BTN: { isValidateBtnDisabled: boolean };
  SELECT_USER_ENVIRONMENT: { environmentToSelect: EnvironmentChoice };
  LEAVE_PORTALS: { portalsToLeave: readonly string[] };
  LEAVE_TIMER: { leftTimer?: EventTimer; hasLeftPanic?: boolean };
}

const action = makeActionCreator<LoginActions>();

export const userSetWorkSpace = action('USER_SET_WORKSPACE', 'workSpaceName');
export const setUsername = action('USER_SET_USERNAME', 'username');
export const setBranding = action('SET_BRANDING', 'brand');
export const showSessionTimeoutDialog = action('SHOW_SESSION_TIMEOUT_DIALOG', 'showDialog');
export const disableValidateBtn = action('DISABLE_VALIDATE_BTN', 'isValidateBtnDisabled');
export const selectUserEnvironment = action('SELECT_USER_ENVIRONMENT', 'environmentToSelect');
export const setPortalsToLeave = action('LEAVE_PORTALS', 'portalsToLeave');
export const leaveTimer = action('LEAVE_TIMER', 'leftTimer', 'hasLeftPanic');

/** A handler that puts the action's field of that name into the slice. */
const setting =
  (field: keyof LoginState) =>
  (state: LoginState, action: Record<string, unknown>): LoginState => ({ ...state, [field]: action[field] });

export const loginReducer = createReducer<LoginState, LoginActions & SessionActions>(initialState)({
  USER_SET_WORKSPACE: setting('workSpaceName'),
  USER_SET_USERNAME: setting('username'),
  SET_SESSION: (state, { session }) => ({
    ...state,
    ...marksOf(session),
    ...(session.who !== 'nobody' && { leftTimer: undefined, hasLeftPanic: undefined }),
  }),
  SET_BRANDING: setting('brand'),
  SHOW_SESSION_TIMEOUT_DIALOG: setting('showDialog'),
  DISABLE_VALIDATE_BTN: setting('isValidateBtnDisabled'),
  SELECT_USER_ENVIRONMENT: setting('environmentToSelect'),
  LEAVE_PORTALS: setting('portalsToLeave'),
  LEAVE_TIMER: (state, { leftTimer, hasLeftPanic }) => ({ ...state, leftTimer, hasLeftPanic }),
});
