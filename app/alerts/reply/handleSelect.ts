import { RespondType } from '../../core/config/RespondType';
import type { AppThunk } from '../../core/store/types';
import { toggleResponseModal, updateResponseBody, updateSelectedOption } from '../shared/alertDetailReducer';
import type { AlertResponseOption } from '../types';
import { replyDelay } from './replyDelay';
import { showConfirmation } from './replyReducer';
import { senRIResponse } from './senRIResponse';
import { showNextFollowUp } from './showNextFollowUp';

const bridgeDelayMs = 500;

const startAnswer =
  (option: AlertResponseOption): AppThunk =>
  (dispatch) => {
    const chosenResponses = [{ response: option.index, freeForm: null }];
    dispatch(updateSelectedOption(option));
    dispatch(updateResponseBody({ response: option.index, chosenResponses }));
  };

/** The pick of an answer: it is to be confirmed at once, or its first question follows. */
export const handleSelect =
  (option: AlertResponseOption): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { alertDetailReducer, replyReducer } = getState();
    if (alertDetailReducer.alertDetail?.data?.isCheckInRequest) return dispatch(senRIResponse(option.index));
    if (replyDelay.isPending || replyReducer.isShowConfirmDialog) return undefined;
    dispatch(startAnswer(option));
    if (option.optionType === RespondType.CallBridge)
      return replyDelay.run(bridgeDelayMs, () => dispatch(showConfirmation(true)));
    if (!option.followup) return void dispatch(showConfirmation(true));
    dispatch(toggleResponseModal(false));
    return dispatch(showNextFollowUp(option.followup));
  };
