import { makeActionCreator } from '../../core/store/createReducer';

/** Every slice that holds something of a person starts anew on it. */
export const logoutSuccess = makeActionCreator<[isLoggedIn: boolean, token: null]>(
  'LOGOUT_SUCCESS',
  'isLoggedIn',
  'token',
);
