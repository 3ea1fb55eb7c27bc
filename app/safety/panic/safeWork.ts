import { showToast } from '../../components/toast/toasts';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { dataOf } from '../../core/network/judgeReply';
import { toPhoneTime } from '../../core/network/serviceClock';
import { isBelated } from '../../core/sent/conclude';
import { beginRequest } from '../../core/sent/sent';
import type { Outcome, Sent, SentWork } from '../../core/sent/types';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { clockGap } from '../timer/timerTime';
import { judgePanic } from './judgePanic';
import { isOver, keepLastWord, readStatus } from './keepLastWord';
import { setPanicStatus } from './panicAlertsRIReducer';
import { forgetPlace } from './panicPlaceWork';

/** With "I am safe" goes where the person is. Nobody waits long for it. */
const reportPlace = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const ghosted = isHidden(getState().settingsReducer);
  return attempt('SAFETY', () => withTimeout(sendLocation(id, contentKey, { ghosted }), 1000));
};

/** Something may have happened since they have said so, and the organisation asks anew: only they can answer that. */
const isAskedAnew =
  (sent: Sent): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    if (!isBelated(sent)) return false;
    const filterId = getState().profileRIReducer.defaultFilter?.id ?? '';
    const asking = RiskIntelligenceApiService.getCheckinRequests(filterId);
    // A run that the phone has woken lasts half a minute: the word itself must fit in, too.
    const reply = await withTimeout(asking, longestAnswerMs).catch(() => undefined);
    const asked = (reply && dataOf(reply)) ?? [];
    return asked.some(
      ({ type, object }) =>
        type === 'notification' &&
        object.request_checkin === 1 &&
        toPhoneTime((object.created_on ?? 0) * Time.second) - sent.sentAt > clockGap,
    );
  };

/** The service has it: nobody has to look for them any more. */
const noteSafe =
  (id: string): AppThunk<Promise<Outcome<'safe'>>> =>
  async (dispatch, getState) => {
    if (isOver(getState(), id)) return { fate: 'taken', next: 'follow' };
    const { sosSliderText, eventEndedText, replySubmittedText } = localeStrings;
    const { isPanic } = getState().panicAlertsRIReducer;
    dispatch(setPanicStatus(false));
    await dispatch(forgetPlace());
    showToast('success', isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText);
    return { fate: 'taken' };
  };

export const safeWork: SentWork<'safe'> = {
  send: (sent) => async (dispatch) => {
    const { id, fate } = sent;
    if (await dispatch(isAskedAnew(sent))) return { fate: fate === 'unknown' ? fate : 'refused' };
    await dispatch(reportPlace());
    await dispatch(beginRequest<'safe'>(id));
    const reply = await RiskIntelligenceApiService.checkIn();
    if (reply.fate !== 'taken') return judgePanic(reply, fate);
    return dispatch(noteSafe(id));
  },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    const hasArrived = status && !status.panicked && !status.checkin_requested;
    return dispatch(hasArrived ? noteSafe(sent.id) : safeWork.send(sent));
  },
  watch: keepLastWord,
};
