import type { Reply } from '../../core/network/judgeReply';
import type { Sent } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIUserSettings } from '../types';
import { RiskIntelligenceApiService } from './RiskIntelligenceApiService';
import { subject } from './senRIResponse';

const findOwnWord = ({ sentReducer }: RootState): Sent | undefined =>
  sentReducer.mine.findLast((sent) => sent.subject === subject);

/**
 * What the service knows of the person. A panic may have been ended, or declared, on another phone or by the security
 * desk: the red bar goes by the newest answer, unless the person has said something themselves meanwhile.
 */
export const askStatus = (): AppThunk<Promise<Reply<RIUserSettings>>> => async (dispatch, getState) => {
  const before = findOwnWord(getState());
  const reply = await RiskIntelligenceApiService.getUserSettings();
  if (reply.fate === 'taken' && findOwnWord(getState()) === before)
    dispatch(setPanicStatus(reply.data.panicked));
  return reply;
};
