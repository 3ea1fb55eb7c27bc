import { showToast } from '../../components/toast/toasts';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { dataOf, hasAnswered } from '../../core/network/judgeReply';
import { clockGap, toPhoneTime } from '../../core/network/serviceClock';
import { isBelated, leaveOff, mayHaveArrived } from '../../core/sent/conclude';
import { beginRequest } from '../../core/sent/sent';
import type { Outcome, Sent, SentWork } from '../../core/sent/types';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { RICheckInRequestsToAlerts } from '../../risk-intelligence/shared/checkInRequests';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { judgePanic } from './judgePanic';
import { keepLastWord, readStatus } from './keepLastWord';
import { isOutdated } from './lastWord';
import { setPanicStatus } from './panicAlertsRIReducer';
import { forgetPlace } from './panicPlaceWork';

/** With "I am safe" goes where the person is. The word itself doesn't wait long for that. */
const reportPlace = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const ghosted = isHidden(getState().settingsReducer);
  return attempt('SAFETY', () => withTimeout(sendLocation(id, contentKey, { ghosted }), 1000));
};

/**
 * Something may have happened since the person has said so, and the organisation asks anew: only they can answer that. Nothing
 * while nobody knows.
 */
const isAskedAnew =
  ({ sentAt }: Sent): AppThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const filterId = getState().profileRIReducer.defaultFilter?.id ?? '';
    const asking = RiskIntelligenceApiService.getCheckinRequests(filterId);
    // A run that the phone has woken lasts half a minute: "I am safe" itself must fit in, too.
    const reply = await withTimeout(asking, longestAnswerMs).catch(() => undefined);
    if (!reply || !hasAnswered(reply)) return undefined;
    return RICheckInRequestsToAlerts(dataOf(reply) ?? []).some(
      ({ isCheckInRequest, sentOn }) =>
        isCheckInRequest && toPhoneTime(Number(sentOn ?? 0)) - sentAt > clockGap,
    );
  };

/** The service has it: nobody has to look for them any more. */
const noteSafe =
  (id: string): AppThunk<Promise<Outcome<'safe'>>> =>
  async (dispatch, getState) => {
    // They have said something newer: then `watch` follows.
    if (isOutdated(getState(), id)) return { fate: 'taken', next: 'follow' };
    const { sosSliderText, eventEndedText, replySubmittedText } = localeStrings;
    const { isPanic } = getState().panicAlertsRIReducer;
    dispatch(setPanicStatus(false));
    await dispatch(forgetPlace());
    showToast('success', isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText);
    return { fate: 'taken' };
  };

export const safeWork: SentWork<'safe'> = {
  send: (sent) => async (dispatch) => {
    const isAsked = isBelated(sent) && (await dispatch(isAskedAnew(sent)));
    if (isAsked) return { ...leaveOff(sent), next: undefined };
    // The next look may tell. Whoever is struck off the list by an old word isn't looked for any more.
    if (isAsked === undefined) return { ...leaveOff(sent), reason: sent.reason };
    await dispatch(reportPlace());
    await dispatch(beginRequest<'safe'>(sent.id));
    const reply = await RiskIntelligenceApiService.checkIn();
    if (reply.fate !== 'taken') return judgePanic(reply, mayHaveArrived(sent));
    return dispatch(noteSafe(sent.id));
  },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    const hasArrived = status && !status.panicked && !status.checkin_requested;
    return dispatch(hasArrived ? noteSafe(sent.id) : safeWork.send(sent));
  },
  watch: keepLastWord,
};
