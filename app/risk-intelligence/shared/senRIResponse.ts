import { type Sending, tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { beaconV1Client } from '../api/RiskIntelligenceApiService';
import { getContacts } from '../profile/getProfileRI';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIEmergencyContact } from '../types';

type Outcome = Sending['outcome'];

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
  send: () => AppThunk<Promise<Outcome>>;
}

/**
 * Takes the steps side by side and says so when all are done. When one has failed, it tells what has become of each
 * and repeats that one alone.
 */
const takeSteps =
  (steps: readonly Step[], onFailure?: () => void, onTaken?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = authorizationManager.sessionNumber;
    const outcomes = await Promise.all(steps.map(({ send }) => dispatch(send())));
    const failed = steps.filter((_step, index) => outcomes[index] !== 'sent');
    if (!failed.length) {
      onTaken?.();
      return showToast('success', localeStrings.replySubmittedText);
    }
    onFailure?.();
    const sendings = steps.map(({ what }, index) => ({ what, outcome: outcomes[index] ?? 'unknown' }));
    return dispatch(
      tellNotSent({ sendings, session, retry: () => void dispatch(takeSteps(failed, undefined, onTaken)) }),
    );
  };

const toStep = ({ phone }: RIEmergencyContact): Step => ({ what: phone, send: () => sendEmergency(phone) });

/** The contacts haven't come with the profile: they are loaded now, and then told. */
const findContacts = (): AppThunk<Promise<Outcome>> => async (dispatch, getState) => {
  if (!(await dispatch(getContacts()))) return 'refused';
  const contacts = getState().panicAlertsRIReducer.contactsList.map(toStep);
  if (contacts.length) void dispatch(takeSteps(contacts));
  return 'sent';
};

const patienceMs = 5000;

/** Whoever comes to help should know where; but nobody waits long for it. */
const reportPosition = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { profileRIReducer, settingsReducer } = getState();
  return attempt('SAFETY ANSWER', async () => {
    const { sendLocation } = await import('../profile/sendLocation');
    const ghosted = settingsReducer.allowGhosting;
    await withTimeout(
      sendLocation(profileRIReducer.id, profileRIReducer.contentKey, { ghosted }),
      patienceMs,
    );
  });
};

const iAmSafe = 1;

/**
 * The answer to "Are you safe?": a report of the position, then the check-in; or the panic, and a message to every
 * emergency contact. Ends when the answer is on its way; should a step of it fail, a dialog tells later, and
 * `onFailure` runs, and `onTaken` once all of it has arrived.
 */
export const senRIResponse =
  (index: number, onFailure?: () => void, onTaken?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(reportPosition());
    const { iAmSafeText, notSafeText, contactsText } = localeStrings;
    if (index === iAmSafe)
      return void dispatch(takeSteps([{ what: iAmSafeText, send: checkInRI }], onFailure, onTaken));
    const contacts = getState().panicAlertsRIReducer.contactsList.map(toStep);
    const others = contacts.length ? contacts : [{ what: contactsText, send: findContacts }];
    return void dispatch(
      takeSteps([{ what: notSafeText, send: putUserInPanic }, ...others], onFailure, onTaken),
    );
  };
