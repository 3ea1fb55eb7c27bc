import { tellAlarm } from '../../components/dialogs/showModal';
import type { Reply } from '../../core/network/judgeReply';
import { forgetSent } from '../../core/sent/keepSent';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIUserSettings } from '../../risk-intelligence/types';
import { panicEndedId, setPanicStatus } from './panicAlertsRIReducer';
import { findLastWord, hasOrganisationGot, isSOSFollowed } from './senRIResponse';

/** Nobody should wait for help that doesn't come any more, and nobody else hears of it now. */
const tellEnd = (): AppThunk => (dispatch, getState) => {
  const last = findLastWord(getState());
  // Who has said so themselves knows, and a call that is on its way goes on.
  if (last && (last.kind === 'safe' || !hasOrganisationGot(last))) return;
  const { mine } = getState().sentReducer;
  // An older "I am safe" may have ended it: then the phone declares it anew.
  if (mine.some(({ subject, isReplaced }) => isReplaced && subject === last?.subject)) return;
  const over = mine.filter((sent) => isSOSFollowed(sent) || (sent === last && sent.next));
  if (over.length > 0) void dispatch(forgetSent((sent) => over.includes(sent)));
  const { sosSliderText, eventEndedText } = localeStrings;
  dispatch(tellAlarm({ id: panicEndedId, title: `${sosSliderText}: ${eventEndedText}` }));
};

/**
 * What the service knows of the person. A panic may have been ended, or declared, on another phone or by the security
 * desk: the red bar goes by the newest answer, unless the person has said something themselves meanwhile.
 */
export const askStatus = (): AppThunk<Promise<Reply<RIUserSettings>>> => async (dispatch, getState) => {
  const before = findLastWord(getState());
  const reply = await RiskIntelligenceApiService.getUserSettings();
  if (reply.fate !== 'taken' || findLastWord(getState()) !== before) return reply;
  const wasPanic = getState().panicAlertsRIReducer.isPanic;
  dispatch(setPanicStatus(reply.data.panicked));
  if (wasPanic && !reply.data.panicked) dispatch(tellEnd());
  return reply;
};
