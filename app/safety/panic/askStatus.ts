import type { Reply } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIUserSettings } from '../../risk-intelligence/types';
import { setPanicStatus } from './panicAlertsRIReducer';
import { findLastWord } from './senRIResponse';

/**
 * What the service knows of the person. A panic may have been ended, or declared, on another phone or by the security
 * desk: the red bar goes by the newest answer, unless the person has said something themselves meanwhile.
 */
export const askStatus = (): AppThunk<Promise<Reply<RIUserSettings>>> => async (dispatch, getState) => {
  const before = findLastWord(getState());
  const reply = await RiskIntelligenceApiService.getUserSettings();
  if (reply.fate === 'taken' && findLastWord(getState()) === before)
    dispatch(setPanicStatus(reply.data.panicked));
  return reply;
};
