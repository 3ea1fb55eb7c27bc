import { getAccountList } from '../../auth/shared/getAccountList';
import { setAccountsCount } from '../../auth/shared/selectAccountReducer';
import type { AppThunk } from '../../core/store/types';

/** A start that finds the person signed in hasn't counted the accounts yet. */
export const loadAccountsCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().selectAccountReducer.count !== undefined) return;
  dispatch(setAccountsCount((await getAccountList())?.length ?? 0));
};
