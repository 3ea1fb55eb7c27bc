import { toPhoneTime } from '../../core/network/serviceClock';
import { forgetSent } from '../../core/sent/keepSent';
import { send } from '../../core/sent/sent';
import type { Fate, Sent } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { untilOut } from '../sos/untilOut';

/** The answers to the safety question by their numbers. All but the first one call for help. */
export const iAmSafe = 1;
export const needsHelp = 2;

/** "I am safe" settles a panic that nobody has confirmed, and the other way round. */
const subject = 'safety';

/** What the person has said last of how they are. */
export const findLastWord = ({ sentReducer }: RootState): Sent | undefined =>
  sentReducer.mine.findLast((sent) => sent.subject === subject && !sent.isReplaced);

/** The organisation has it, whatever has become of the messages to others. */
export const hasOrganisationGot = ({ fate, parts }: Sent): boolean =>
  fate === 'taken' || parts?.[0]?.fate === 'taken';

/** Whether the organisation knows how the person is, by what they have answered since it has asked. */
export const hasAnsweredSince = ({ sentReducer }: RootState, askedAt: number): boolean => {
  const time = toPhoneTime(askedAt);
  return sentReducer.mine.some(
    (sent) => sent.subject === subject && sent.sentAt > time && hasOrganisationGot(sent),
  );
};

/** They have said how they are, and the organisation may not know yet. */
export const isAnswering = (state: RootState): boolean => {
  const last = findLastWord(state);
  return last?.fate === 'underWay' && !hasOrganisationGot(last);
};

/** Whoever waits for its end learns whether it has arrived. */
interface Answer {
  arrival: Promise<Fate>;
}

/** Where the person is in their panic. Without a key it would be open to everybody. That may come with the account. */
export const sendPanicPlace = (): AppThunk => (dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const what = localeStrings.locationCountryHeader;
  if (!id || contentKey) void dispatch(send('panicPlace', { what, content: {}, subject: 'panicPlace' }));
};

const declarePanic = (): AppThunk<Promise<Answer>> => async (dispatch, getState) => {
  const { contactsList: contacts } = getState().panicAlertsRIReducer;
  const what = localeStrings.notSafeText;
  dispatch(sendPanicPlace());
  const arrival = dispatch(send('panic', { what, content: { contacts }, subject, isUrgent: true }));
  await untilOut('panic');
  return { arrival };
};

/** The organisation has heard of the panic, or may have. */
const isHeard = ({ next, parts }: Sent): boolean =>
  next === 'ask' || parts?.[0]?.fate === 'taken' || parts?.[0]?.fate === 'unknown';

/** The organisation has that SOS, and hears of it once more when the phone has found a better place. */
export const isSOSFollowed = ({ kind, next }: Sent): boolean => kind === 'sos' && next === 'follow';

/** No help is wanted any more: what nobody has heard of doesn't go out, and no SOS goes out again. */
const callOff =
  ({ isSafe = false } = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // What waits for another account's sign-in shows nowhere: this press doesn't mean it.
    const { mine } = getState().sentReducer;
    const hasPanic = mine.some((sent) => sent.kind === 'panic' && isHeard(sent));
    const over = mine.filter(
      (sent) =>
        (sent.kind === 'sos' && sent.fate !== 'taken') ||
        // CANCEL may only put the dialog away.
        (isSafe && isSOSFollowed(sent)) ||
        (sent.kind === 'panic' && !isHeard(sent)) ||
        (sent.kind === 'panicPlace' && !hasPanic),
    );
    return dispatch(forgetSent((sent) => over.includes(sent)));
  };

/**
 * The answer to "Are you safe?": the check-in; or the panic, and a message to every emergency contact. Ends when the answer
 * is on its way.
 */
export const senRIResponse =
  (index: number): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    if (index !== iAmSafe) return dispatch(declarePanic());
    void dispatch(callOff({ isSafe: true }));
    const what = localeStrings.iAmSafeText;
    return { arrival: dispatch(send('safe', { what, content: null, subject, isUrgent: true })) };
  };

/** CANCEL: no help is wanted. Whoever may have heard otherwise is told. */
export const cancelCall = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const last = findLastWord(getState());
  const isOpen = last?.kind === 'panic' && isHeard(last) && !hasOrganisationGot(last);
  if (isOpen) await dispatch(senRIResponse(iAmSafe));
  else await dispatch(callOff());
};
