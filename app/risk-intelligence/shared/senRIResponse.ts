import { untilOut } from '../../core/sent/callsForHelp';
import { forgetSent, send } from '../../core/sent/sent';
import type { Fate, Sent } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';

/** The answers to the safety question by their numbers. All but the first one call for help. */
export const iAmSafe = 1;
export const needsHelp = 2;

/** "I am safe" settles a panic that nobody has confirmed, and the other way round. */
export const subject = 'safety';

/** The organisation has it, whatever has become of the messages to others. */
export const hasOrganisationGot = ({ fate, parts }: Sent): boolean =>
  fate === 'taken' || parts?.[0]?.fate === 'taken';

/** Whether the organisation knows how the person is, by what they have answered since then. */
export const hasAnsweredSince = ({ sentReducer }: RootState, time: number): boolean =>
  sentReducer.mine.some((sent) => sent.subject === subject && sent.sentAt > time && hasOrganisationGot(sent));

/** They have said how they are, and the organisation may not know yet. */
export const isAnswering = ({ sentReducer }: RootState): boolean => {
  const last = sentReducer.mine.findLast((sent) => sent.subject === subject);
  return last?.fate === 'underWay' && !hasOrganisationGot(last);
};

/** Whoever waits for its end learns whether it has arrived. */
interface Answer {
  arrival: Promise<Fate>;
}

const declarePanic = (): AppThunk<Promise<Answer>> => async (dispatch, getState) => {
  const { panicAlertsRIReducer, profileRIReducer } = getState();
  const { id, contentKey } = profileRIReducer;
  const { contactsList: contacts } = panicAlertsRIReducer;
  const { locationCountryHeader, notSafeText } = localeStrings;
  // Without a key the place would be open to everybody. It may come with the account.
  if (!id || contentKey)
    void dispatch(send('panicPlace', { what: locationCountryHeader, content: {}, subject: 'panicPlace' }));
  const arrival = dispatch(
    send('panic', { what: notSafeText, content: { contacts }, subject, isUrgent: true }),
  );
  await untilOut('panic');
  return { arrival };
};

/** The person is safe before anybody has heard of their call for help: it doesn't go out any more. */
export const callOff = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const isCall = ({ kind }: Sent): boolean => kind === 'sos' || kind === 'panic';
  const isHeard = getState().sentReducer.mine.some((sent) => sent.kind === 'panic' && !sent.isWaiting);
  return dispatch(
    forgetSent((sent) => (isCall(sent) ? sent.isWaiting === true : sent.kind === 'panicPlace' && !isHeard)),
  );
};

/**
 * The answer to "Are you safe?": the check-in; or the panic, and a message to every emergency contact. Ends when the answer
 * is on its way.
 */
export const senRIResponse =
  (index: number): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    if (index !== iAmSafe) return dispatch(declarePanic());
    void dispatch(callOff());
    const what = localeStrings.iAmSafeText;
    return { arrival: dispatch(send('safe', { what, content: null, subject, isUrgent: true })) };
  };
