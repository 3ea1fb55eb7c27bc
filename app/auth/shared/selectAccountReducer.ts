import { type AppAction, createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { LoginAccount } from '../types';

export interface SelectAccountState {
  /** The accounts to choose from, while the choice is open. */
  accounts: LoginAccount[] | null;
  /** How many accounts the last sign-in by code found. */
  count?: number;
}

const initialState: SelectAccountState = { accounts: null, count: undefined };

export const setAccounts = makeActionCreator<[accounts: LoginAccount[]]>('SET_ACCOUNTS', 'accounts');
export const resetAccounts = (): AppAction => ({ type: 'RESET_ACCOUNTS', accounts: null });
export const setAccountsCount = makeActionCreator<[count: number]>('SET_ACCOUNTS_COUNT', 'count');

export const selectAccountReducer = createReducer(initialState, {
  SET_ACCOUNTS: (state, { accounts }: { accounts: LoginAccount[] }) => ({ ...state, accounts }),
  RESET_ACCOUNTS: (state) => ({ ...state, accounts: null }),
  SET_ACCOUNTS_COUNT: (state, { count }: { count: number }) => ({ ...state, count }),
});
