import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk } from '../../core/store/types';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { NotificationApiService } from '../api/NotificationApiService';
import { reloadAlert } from '../detail/showAlert';
import type { AlertAnswer } from '../types';
import { holdsAnswer } from './holdsAnswer';
import { arrivesUntil, type GivenAnswer, type KeptAnswer, keptAnswers } from './keptAnswers';

/** What has become of an answer. "unknown": it may have arrived, or arrive yet. */
export type Outcome = 'taken' | 'refused' | 'closed' | 'unknown';

const patienceMs = 5000;

const write = ({ chosenResponses }: AlertAnswer): string => JSON.stringify(chosenResponses);

/** Former answers to the same alert that may have arrived, or arrive yet. */
const findLost = async ({ answer, sentAt }: GivenAnswer): Promise<KeptAnswer[]> =>
  (await keptAnswers.to(answer.notificationId)).filter(
    (former) => former.sentAt !== sentAt && former.fate !== 'taken',
  );

/** Those of them that say something else. */
const findOthers = async (given: GivenAnswer): Promise<KeptAnswer[]> =>
  (await findLost(given)).filter((lost) => write(lost.answer) !== write(given.answer));

/** The alert itself shows what has become of an answer, and whether it takes another one. */
export const lookAfter =
  (given: GivenAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { answer } = given;
    const alert = await withTimeout(dispatch(reloadAlert(answer.notificationId)), patienceMs).catch(
      () => undefined,
    );
    if (!alert) return 'unknown';
    if (holdsAnswer(alert, answer) ?? !(await findOthers(given)).length) return 'taken';
    return alert.closed ? 'closed' : 'refused';
  };

/** A gateway that has given up waiting knows no more of the answer than a phone without a reply. */
const gaveUp: readonly number[] = [502, 504];

const hasAnswered = (reply: ApiResult | undefined): boolean =>
  reply !== undefined && !gaveUp.includes(reply.status);

/** Sends an answer, and finds out from the alert what the service itself hasn't said. */
export const deliverAnswer =
  (given: GivenAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { sessionNumber } = authorizationManager;
    const hasLost = (await findLost(given)).length > 0;
    if (hasLost && (await dispatch(lookAfter(given))) === 'taken') return 'taken';
    // It must not go out in another person's name.
    if (sessionNumber !== authorizationManager.sessionNumber) return 'unknown';
    const reply = await NotificationApiService.sendNotificationRespond(given.answer);
    if (reply?.status === HttpStatusCode.SUCCESS && reply.data?.success === true) return 'taken';
    const outcome = await dispatch(lookAfter(given));
    if (outcome === 'taken' || outcome === 'closed') return outcome;
    const isRefused = outcome === 'refused' || Number(reply?.status) < HttpStatusCode.INTERNAL_SERVER_ERROR;
    return hasAnswered(reply) && isRefused ? 'refused' : 'unknown';
  };

/** The waits between the looks, should the service not answer one. */
const waitsMs = [0, 30_000, 60_000, 120_000, 300_000, 600_000];

/**
 * Whether an older answer, thought lost, has taken the place of the one that the service took last. Ends when none
 * can be under way any more, and the alert has been seen.
 */
export const isReplaced =
  (given: GivenAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { answer, sentAt } = given;
    const id = answer.notificationId;
    const { sessionNumber } = authorizationManager;
    const isNewest = async () =>
      sessionNumber === authorizationManager.sessionNumber &&
      (await keptAnswers.to(id)).at(-1)?.sentAt === sentAt;
    const others = await findOthers(given);
    if (others.length === 0) {
      await keptAnswers.forget(id);
      return false;
    }
    await sleep(Math.max(...others.map(arrivesUntil)) - Date.now());
    for (const waitMs of waitsMs) {
      await sleep(waitMs);
      const alert = await dispatch(reloadAlert(id));
      if (!(await isNewest())) return false;
      if (!alert) continue;
      await keptAnswers.forget(id);
      return !holdsAnswer(alert, answer) && others.some((lost) => holdsAnswer(alert, lost.answer));
    }
    return false;
  };
