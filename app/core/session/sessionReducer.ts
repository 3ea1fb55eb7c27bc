import { Constants } from '../config/Constants';
import { createReducer, makeActionCreator } from '../store/createReducer';
import type { RootState } from '../store/types';
import type { Session } from './types';

export interface SessionActions {
  SET_SESSION: { session: Session };
}

const action = makeActionCreator<SessionActions & { LOGOUT_SUCCESS: { isLoggedIn: boolean; token: null } }>();

export const setSession = action('SET_SESSION', 'session');
/** Every slice that holds something of a person starts anew on it. */
export const logoutSuccess = action('LOGOUT_SUCCESS', 'isLoggedIn', 'token');

/** Who is signed in. Only `session` changes it. */
export const sessionReducer = createReducer<Session, SessionActions>({ who: 'nobody', hasLeft: false })({
  SET_SESSION: (_, { session }) => session,
});

/** The profile of whoever the phone belongs to, also after a session that has ended by itself. */
export const accountOf = (session: Session) => (session.who === 'nobody' ? session.last : session.account);
export const ownerOf = (session: Session): string | undefined => accountOf(session)?.id;

export const isSignedIn = ({ sessionReducer }: RootState): boolean => sessionReducer.who !== 'nobody';
/** Somebody who has signed in on the console, whichever side they look at. */
export const isSender = ({ sessionReducer }: RootState): boolean => sessionReducer.who === 'sender';
/** A sender who is at home on the console's pages. */
export const isAtConsole = ({ sessionReducer }: RootState): boolean =>
  sessionReducer.who === 'sender' && sessionReducer.side === 'console';

const typeOf = (isSender: boolean): string => (isSender ? Constants.INITIATOR : Constants.RECIPIENT);

/** The session in the marks by which the phone's storage and the sign-in slice name it. */
export const marksOf = (session: Session) => ({
  isLoggedIn: session.who !== 'nobody',
  loginType: typeOf(session.who !== 'recipient'),
  userType: typeOf(session.who === 'nobody' || (session.who === 'sender' && session.side === 'console')),
  isAuthView: session.who === 'sender',
  isSessionExpired: session.who !== 'sender',
});
