import { ownerOf, type SessionActions } from '../session/sessionReducer';
import { createReducer, makeActionCreator } from '../store/createReducer';
import type { Sent } from './types';

export interface SentState {
  /** Whose phone it is; the empty text while nobody is signed in. */
  accountId: string;
  /** Whose phone it was before that. */
  lastAccountId: string;
  /** Everything on the phone that somebody has sent, oldest first. */
  all: readonly Sent[];
  /** What the signed-in person has sent. */
  mine: readonly Sent[];
}

const initialState: SentState = { accountId: '', lastAccountId: '', all: [], mine: [] };

export interface SentActions {
  SET_SENT: { all: readonly Sent[] };
}

const action = makeActionCreator<SentActions>();

export const setSent = action('SET_SENT', 'all');

const select = (accountId: string, lastAccountId: string, all: readonly Sent[]): SentState => ({
  accountId,
  lastAccountId,
  all,
  mine: all.filter((sent) => sent.accountId === accountId),
});

/** What has become of everything that was sent from this phone. */
export const sentReducer = createReducer<SentState, SentActions & SessionActions>(initialState)({
  SET_SENT: ({ accountId, lastAccountId }, { all }) => select(accountId, lastAccountId, all),
  SET_SESSION: ({ all }, { session }) => {
    const owner = ownerOf(session) ?? '';
    return session.who === 'nobody' ? select('', owner, all) : select(owner, '', all);
  },
});
