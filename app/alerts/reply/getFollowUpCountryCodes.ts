import { listDialCodes } from '../../auth/shared/listDialCodes';
import type { AppThunk } from '../../core/store/types';
import { loadFollowUpCountryCodes } from '../shared/alertDetailReducer';

/** Fills the country picker, with the names in the present language. */
export const getFollowUpCountryCodes = (): AppThunk => (dispatch) => {
  dispatch(loadFollowUpCountryCodes(listDialCodes()));
};
