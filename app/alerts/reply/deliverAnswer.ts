import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk } from '../../core/store/types';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { NotificationApiService } from '../api/NotificationApiService';
import { reloadAlert } from '../detail/showAlert';
import type { AlertAnswer } from '../types';
import { holdsAnswer } from './holdsAnswer';
import { isOneDifferent, lostAnswers } from './lostAnswers';

/** What has become of an answer. "unknown": it may have arrived, or arrive yet. */
export type Outcome = 'taken' | 'refused' | 'closed' | 'unknown';

const patienceMs = 5000;

/** The alert itself shows what has become of an answer, and whether it takes another one. */
const lookAfter =
  (answer: AlertAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const id = answer.notificationId;
    const alert = await withTimeout(dispatch(reloadAlert(id)), patienceMs).catch(() => undefined);
    if (!alert) return 'unknown';
    if (holdsAnswer(alert, answer) ?? !isOneDifferent(lostAnswers.of(id), answer)) return 'taken';
    return alert.closed ? 'closed' : 'refused';
  };

/** A gateway that has given up waiting knows no more of the answer than a phone without a reply. */
const gaveUp: readonly number[] = [502, 504];

const hasAnswered = (reply: ApiResult | undefined): boolean =>
  reply !== undefined && !gaveUp.includes(reply.status);

/** Sends an answer, and finds out from the alert what the service itself hasn't said. */
export const deliverAnswer =
  (answer: AlertAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    if (lostAnswers.of(answer.notificationId) && (await dispatch(lookAfter(answer))) === 'taken')
      return 'taken';
    const sentAt = Date.now();
    const reply = await NotificationApiService.sendNotificationRespond(answer);
    if (reply?.status === HttpStatusCode.SUCCESS && reply.data?.success === true) return 'taken';
    const outcome = await dispatch(lookAfter(answer));
    if (outcome === 'taken' || outcome === 'closed') return outcome;
    const isRefused = outcome === 'refused' || Number(reply?.status) < HttpStatusCode.INTERNAL_SERVER_ERROR;
    if (hasAnswered(reply) && isRefused) return 'refused';
    lostAnswers.add(answer, sentAt);
    return 'unknown';
  };

/** The waits between the looks, should the service not answer one. */
const waitsMs = [0, 30_000, 60_000, 120_000, 300_000, 600_000];

/**
 * Whether an older answer, thought lost, has taken the place of the one that the service took last. Ends when none
 * can be under way any more, and the alert has been seen.
 */
export const isReplaced =
  (answer: AlertAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const id = answer.notificationId;
    const lost = lostAnswers.of(id);
    if (!lost || !isOneDifferent(lost, answer)) return false;
    await sleep(lost.until - Date.now());
    for (const waitMs of waitsMs) {
      await sleep(waitMs);
      // Another answer was lost meanwhile, or the person has signed out.
      if (lostAnswers.of(id) !== lost) return false;
      const alert = await dispatch(reloadAlert(id));
      if (!alert) continue;
      lostAnswers.forget(id);
      return !holdsAnswer(alert, answer) && lost.answers.some((each) => holdsAnswer(alert, each));
    }
    return false;
  };
