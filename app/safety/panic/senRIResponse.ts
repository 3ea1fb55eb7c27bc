import { hasOrganisationGot } from '../../core/sent/conclude';
import { forgetSent } from '../../core/sent/keepSent';
import { send } from '../../core/sent/sent';
import type { Fate, Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { untilOut } from '../sos/untilOut';
import { findLastWord, isSOSFollowed, safetySubject as subject } from './lastWord';

/** The answers to the safety question by their numbers. All but the first one call for help. */
export const iAmSafe = 1;
export const needsHelp = 2;

/** Whoever waits for `arrival` learns whether the answer has arrived. A bare promise would be waited for by everybody. */
interface Answer {
  arrival: Promise<Fate>;
}

/** Where the person is in their panic. It waits for the key of their account, unless there surely is none. */
export const sendPanicPlace = (): AppThunk => (dispatch, getState) => {
  const { profileRIReducer, knownReducer } = getState();
  const what = localeStrings.locationCountryHeader;
  if (profileRIReducer.contentKey || knownReducer.riskSettings?.load !== 'done')
    void dispatch(send('panicPlace', { what, content: {}, subject: 'panicPlace' }));
};

const declarePanic = (): AppThunk<Promise<Answer>> => async (dispatch, getState) => {
  const { panicAlertsRIReducer, sentReducer } = getState();
  const content = {
    contacts: panicAlertsRIReducer.contactsList,
    isBesideSOS: sentReducer.mine.some(({ kind, fate }) => kind === 'sos' && fate === 'underWay'),
  };
  dispatch(sendPanicPlace());
  const arrival = dispatch(
    send('panic', { what: localeStrings.notSafeText, content, subject, isUrgent: true }),
  );
  await untilOut('panic');
  return { arrival };
};

/** The organisation has heard of that panic, or may have. */
const isHeardPanic = ({ kind, next, parts }: Sent): boolean =>
  kind === 'panic' && (next === 'ask' || parts?.[0]?.fate === 'taken' || parts?.[0]?.fate === 'unknown');

/** No help is wanted any more: calls that nobody has heard yet don't go out, nor does the place of a panic. */
const callOff = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { panicAlertsRIReducer, sentReducer } = getState();
  // A panic that has arrived leaves the list with the next start.
  const isHeard = panicAlertsRIReducer.isPanic === true || sentReducer.mine.some(isHeardPanic);
  return dispatch(
    forgetSent(
      (sent) =>
        (sent.kind === 'sos' && sent.fate !== 'taken') ||
        (sent.kind === 'panic' && !isHeardPanic(sent)) ||
        (sent.kind === 'panicPlace' && !isHeard),
    ),
  );
};

const sayIAmSafe = (): AppThunk<Answer> => (dispatch) => {
  void dispatch(callOff());
  // CANCEL leaves an SOS that has arrived, since it may only put the dialog away. This ends it.
  void dispatch(forgetSent(isSOSFollowed));
  const what = localeStrings.iAmSafeText;
  return { arrival: dispatch(send('safe', { what, content: null, subject, isUrgent: true })) };
};

/**
 * The answer to "Are you safe?": the check-in; or the panic, and a message to every emergency contact. Ends when the answer
 * is on its way.
 */
export const senRIResponse =
  (index: number): AppThunk<Promise<Answer>> =>
  async (dispatch) =>
    index === iAmSafe ? dispatch(sayIAmSafe()) : dispatch(declarePanic());

/**
 * CANCEL: no help is wanted. Whoever may have heard otherwise is told. A panic that has surely arrived stands until "I am safe",
 * since CANCEL may only put the dialog away.
 */
export const cancelCall = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const last = findLastWord(getState());
  if (last && isHeardPanic(last) && !hasOrganisationGot(last)) await dispatch(senRIResponse(iAmSafe));
  else await dispatch(callOff());
};
