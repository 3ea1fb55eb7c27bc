import { tellAlarm } from '../../components/dialogs/showModal';
import type { Reply } from '../../core/network/judgeReply';
import { hasOrganisationGot } from '../../core/sent/conclude';
import { forgetSent } from '../../core/sent/keepSent';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIUserSettings } from '../../risk-intelligence/types';
import { findLastWord, isSOSFollowed, safetySubject } from './lastWord';
import { panicEndedId, setPanicStatus } from './panicAlertsRIReducer';

/** Somebody else has ended the panic: the person shouldn't wait for help that doesn't come any more. */
const tellEnd = (): AppThunk => (dispatch, getState) => {
  const last = findLastWord(getState());
  // Whoever has said "I am safe" knows, and a panic that is still on its way goes on.
  if (last && (last.kind === 'safe' || !hasOrganisationGot(last))) return;
  // An older "I am safe" has arrived only now, and ended it: `keepLastWord` declares it anew.
  const { mine } = getState().sentReducer;
  if (last && mine.some((sent) => sent.subject === safetySubject && sent.isReplaced)) return;
  // Contacts who haven't been told, and a better place, don't follow any more, nor does TRY AGAIN call for help anew.
  const isOver = (sent: Sent): boolean =>
    sent.kind === 'panicPlace' || isSOSFollowed(sent) || (sent === last && sent.fate !== 'taken');
  void dispatch(forgetSent(isOver));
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
