import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { EventTimer } from '../../safety/types';

/** A bare environment name, or a row of the region selector. */
export type EnvironmentChoice = string | { env: string };

export interface LoginState {
  workSpaceName?: string;
  username?: string;
  /** Null after a refused verification code. */
  isLoggedIn: boolean | null;
  /** How the person signed in: as INITIATOR or RECIPIENT. */
  loginType: string;
  /** Which side the application shows. */
  userType: string;
  /** Brand of the sign-in screens' logo. */
  brand: string;
  isAuthView: boolean;
  isSessionExpired: boolean;
  showDialog: boolean;
  isValidateBtnDisabled: boolean;
  /** The marked region, until it is confirmed. */
  environmentToSelect: EnvironmentChoice;
  userAgent: string | null;
  /** The pages of the last person's portal are being signed out; nobody opens them before that is done. */
  isLeavingPortal: boolean;
  /** It still ran when its person was signed out: the service counts on. */
  leftTimer?: EventTimer;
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
  showDialog: false,
  isValidateBtnDisabled: true,
  environmentToSelect: StorageKeys.CURRENT_ENVIRONMENT,
  userAgent: null,
  isLeavingPortal: false,
};

export interface LoginActions {
  USER_SET_WORKSPACE: { workSpaceName: string };
  USER_SET_USERNAME: { username: string };
  USER_LOGIN_STATUS: { isLoggedIn: boolean | null };
  USER_TYPE_FLAG: { loginType: string; userType: string };
  SET_BRANDING: { brand: string };
  SET_INITIATOR_TIMEOUT: { isSessionExpired: boolean };
  SHOW_SESSION_TIMEOUT_DIALOG: { showDialog: boolean };
  SET_WEBVIEW_AUTH: { isAuth: boolean };
  DISABLE_VALIDATE_BTN: { isValidateBtnDisabled: boolean };
  SELECT_USER_ENVIRONMENT: { environmentToSelect: EnvironmentChoice };
  SET_USER_AGENT: { setUserAgent: string };
  LEAVE_PORTAL: { isLeavingPortal: boolean };
  LEAVE_TIMER: { leftTimer?: EventTimer };
}

const action = makeActionCreator<LoginActions>();

export const userSetWorkSpace = action('USER_SET_WORKSPACE', 'workSpaceName');
export const setUsername = action('USER_SET_USERNAME', 'username');
export const loginUser = action('USER_LOGIN_STATUS', 'isLoggedIn');
export const setUserType = action('USER_TYPE_FLAG', 'loginType', 'userType');
export const setBranding = action('SET_BRANDING', 'brand');
export const setInitiatorSessionTimeout = action('SET_INITIATOR_TIMEOUT', 'isSessionExpired');
export const showSessionTimeoutDialog = action('SHOW_SESSION_TIMEOUT_DIALOG', 'showDialog');
export const setAuthView = action('SET_WEBVIEW_AUTH', 'isAuth');
export const disableValidateBtn = action('DISABLE_VALIDATE_BTN', 'isValidateBtnDisabled');
export const selectUserEnvironment = action('SELECT_USER_ENVIRONMENT', 'environmentToSelect');
export const setUserAgent = action('SET_USER_AGENT', 'setUserAgent');
export const leavePortal = action('LEAVE_PORTAL', 'isLeavingPortal');
export const leaveTimer = action('LEAVE_TIMER', 'leftTimer');

/** A handler that puts the action's field of that name into the slice. */
const setting =
  (field: keyof LoginState) =>
  (state: LoginState, action: Record<string, unknown>): LoginState => ({ ...state, [field]: action[field] });

export const loginReducer = createReducer<LoginState, LoginActions>(initialState)({
  USER_SET_WORKSPACE: setting('workSpaceName'),
  USER_SET_USERNAME: setting('username'),
  USER_LOGIN_STATUS: (state, { isLoggedIn }) => ({
    ...state,
    isLoggedIn,
    leftTimer: isLoggedIn ? undefined : state.leftTimer,
  }),
  USER_TYPE_FLAG: (state, { loginType, userType }) => ({
    ...state,
    loginType,
    userType,
  }),
  SET_BRANDING: setting('brand'),
  SET_INITIATOR_TIMEOUT: setting('isSessionExpired'),
  SHOW_SESSION_TIMEOUT_DIALOG: setting('showDialog'),
  SET_WEBVIEW_AUTH: (state, { isAuth }) => ({ ...state, isAuthView: isAuth }),
  DISABLE_VALIDATE_BTN: setting('isValidateBtnDisabled'),
  SELECT_USER_ENVIRONMENT: setting('environmentToSelect'),
  SET_USER_AGENT: (state, action) => ({ ...state, userAgent: action.setUserAgent }),
  LEAVE_PORTAL: setting('isLeavingPortal'),
  LEAVE_TIMER: setting('leftTimer'),
});
