/*
 * Keeps the accounts that are open for choice and the number found as two independent facts. Each
 * action changes one of them and leaves the other as it was.
 */
import { type ActionOf, createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { LoginAccount } from '../types';

export interface SelectAccountState {
  /** The accounts to choose from, while the choice is open. */
  accounts: LoginAccount[] | null;
  /** How many accounts the last sign-in by code found. */
  count?: number;
}

const initialState: SelectAccountState = { accounts: null, count: undefined };

export interface SelectAccountActions {
  SET_ACCOUNTS: { accounts: LoginAccount[] };
  RESET_ACCOUNTS: { accounts: null };
  SET_ACCOUNTS_COUNT: { count: number };
}

const action = makeActionCreator<SelectAccountActions>();

export const setAccounts = action('SET_ACCOUNTS', 'accounts');
/**
 * Written by hand because its `accounts` can only be null, so callers have nothing to pass.
 */
export const resetAccounts = (): ActionOf<SelectAccountActions, 'RESET_ACCOUNTS'> => ({
  type: 'RESET_ACCOUNTS',
  accounts: null,
});
export const setAccountsCount = action('SET_ACCOUNTS_COUNT', 'count');

export const selectAccountReducer = createReducer<SelectAccountState, SelectAccountActions>(initialState)({
  SET_ACCOUNTS: (state, { accounts }) => ({ ...state, accounts }),
  // The count survives: after a choice among 3 accounts `accounts` is null and `count` is still 3.
  RESET_ACCOUNTS: (state) => ({ ...state, accounts: null }),
  SET_ACCOUNTS_COUNT: (state, { count }) => ({ ...state, count }),
});
