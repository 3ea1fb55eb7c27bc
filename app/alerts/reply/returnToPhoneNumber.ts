import type { AppThunk } from '../../core/store/types';
import { searchFollowUpCountryCode, togglePhoneNumberModal } from '../shared/alertDetailReducer';

/** The end of the country picker: the reply that it was opened from goes on. */
export const returnToPhoneNumber = (): AppThunk => (dispatch, getState) => {
  dispatch(searchFollowUpCountryCode(''));
  if (getState().replyReducer.question) dispatch(togglePhoneNumberModal(true));
};
