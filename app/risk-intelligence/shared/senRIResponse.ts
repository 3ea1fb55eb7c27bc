import { type Sending, tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getContacts } from '../profile/getProfileRI';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIEmergencyContact } from '../types';
import { beaconV1Client } from './RiskIntelligenceApiService';

type Outcome = Sending['outcome'];

/** The first answer to the safety question. The others call for help. */
const iAmSafe = 1;

const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;

const answerClient = () => beaconV1Client(undefined, { timeoutMs: longestAnswerMs });

const readOutcome = (reply: { status?: number } | undefined): Outcome => {
  if (!reply?.status) return 'unknown';
  return reply.status === HttpStatusCode.SUCCESS ? 'sent' : 'refused';
};

/** Declares the person's panic. It counts only once the service has taken it. */
export const putUserInPanic = (): AppThunk<Promise<Outcome>> => async (dispatch) => {
  const outcome = readOutcome(await answerClient().put(myself, { panicked: '1' }));
  if (outcome === 'sent') dispatch(setPanicStatus(true));
  return outcome;
};

/** Tells an emergency contact of the person's panic. */
export const sendEmergency =
  (phone: string): AppThunk<Promise<Outcome>> =>
  async () =>
    readOutcome(await answerClient().post(joinPath(RelativePathUrl.RIEmergencies, phone)));

/** Reports the person safe, which ends a panic once the service has taken it. */
export const checkInRI = (): AppThunk<Promise<Outcome>> => async (dispatch) => {
  const outcome = readOutcome(
    await answerClient().request({ method: 'PUT', path: myself, query: { ci: 1 } }),
  );
  if (outcome === 'sent') dispatch(setPanicStatus(false));
  return outcome;
};

interface Step {
  /** As the person knows it. */
  what: string;
  /** What they read when it, and whatever went out beside it, has arrived. */
  done: string;
  send: () => AppThunk<Promise<Outcome>>;
}

/**
 * Takes the steps side by side and says so when all are done. When one has failed, it tells what has become of each
 * and repeats that one alone.
 */
const takeSteps =
  (steps: readonly Step[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = authorizationManager.sessionNumber;
    const outcomes = await Promise.all(steps.map(({ send }) => dispatch(send())));
    const failed = steps.filter((_step, index) => outcomes[index] !== 'sent');
    if (!failed.length) return showToast('success', steps[0]?.done ?? '');
    const sendings = steps.map(({ what }, index) => ({ what, outcome: outcomes[index] ?? 'unknown' }));
    return dispatch(tellNotSent({ sendings, session, retry: () => void dispatch(takeSteps(failed)) }));
  };

const toStep = ({ name, phone }: RIEmergencyContact): Step => ({
  what: name || phone,
  done: localeStrings.SOSAlertSent,
  send: () => sendEmergency(phone),
});

/** The contacts haven't come with the profile: they are loaded now, and then told. */
const findContacts = (): AppThunk<Promise<Outcome>> => async (dispatch, getState) => {
  if (!(await dispatch(getContacts()))) return 'refused';
  const contacts = getState().panicAlertsRIReducer.contactsList.map(toStep);
  if (contacts.length) void dispatch(takeSteps(contacts));
  return 'sent';
};

const patienceMs = 1000;
const pauseMs = 3000;
/** With the pauses, and as long as a phone looks for its position, some five minutes. */
const panicReports = 40;

/** Whoever comes to help should know where; but nobody waits for it: a late report goes out behind the answer. */
const reportPosition =
  (index: number): AppThunk<Promise<boolean>> =>
  (_dispatch, getState) => {
    const { id, contentKey } = getState().profileRIReducer;
    const { allowGhosting: ghosted } = getState().settingsReducer;
    const isSamePerson = authorizationManager.watchSession();
    const report = async (): Promise<void> => {
      const { sendLocation } = await import('../profile/sendLocation');
      for (let left = index === iAmSafe ? 1 : panicReports; left > 0 && isSamePerson(); left -= 1) {
        if (await sendLocation(id, contentKey, { ghosted })) return;
        await sleep(pauseMs);
      }
    };
    return attempt('SAFETY ANSWER', () => id && contentKey && withTimeout(report(), patienceMs));
  };

const describeAnswer = (index: number): Step => {
  const { iAmSafeText, notSafeText, replySubmittedText, riAnswerTitle } = localeStrings;
  return index === iAmSafe
    ? { what: iAmSafeText, done: replySubmittedText, send: checkInRI }
    : { what: notSafeText, done: riAnswerTitle, send: putUserInPanic };
};

/**
 * The answer to "Are you safe?": a report of the position, then the check-in; or the panic, and a message to every
 * emergency contact. Ends when the answer is on its way. `onOutcome` hears what has become of it, and of each further
 * try; a dialog tells the person of any step that has failed.
 */
export const senRIResponse =
  (index: number, onOutcome?: (outcome: Outcome) => unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(reportPosition(index));
    const answer = describeAnswer(index);
    const send = (): AppThunk<Promise<Outcome>> => async () => {
      const outcome = await dispatch(answer.send());
      onOutcome?.(outcome);
      return outcome;
    };
    const contacts = getState().panicAlertsRIReducer.contactsList.map(toStep);
    const others = contacts.length
      ? contacts
      : [{ what: localeStrings.contactsText, done: localeStrings.SOSAlertSent, send: findContacts }];
    return void dispatch(takeSteps([{ ...answer, send }, ...(index === iAmSafe ? [] : others)]));
  };
