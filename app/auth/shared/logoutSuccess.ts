import { makeActionCreator } from '../../core/store/createReducer';

export interface LogoutSuccessActions {
  LOGOUT_SUCCESS: { isLoggedIn: boolean; token: null };
}

const action = makeActionCreator<LogoutSuccessActions>();

/** Every slice that holds something of a person starts anew on it. */
export const logoutSuccess = action('LOGOUT_SUCCESS', 'isLoggedIn', 'token');
