import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { doneFollowUpCountryCode, updateResponseBody } from '../shared/alertDetailReducer';
import { leaveReply } from './leaveReply';
import { forgetReply } from './replyReducer';

/** Gives up the whole reply, not one step of it. */
export const cancelOption = (): AppThunk => (dispatch) => {
  dispatch(leaveReply());
  dispatch(forgetReply());
  dispatch(updateResponseBody({}));
  dispatch(doneFollowUpCountryCode(Constants.DEFAULT_COUNTRY_CODE, Constants.DEFAULT_COUNTRY_DIAL_CODE));
};
