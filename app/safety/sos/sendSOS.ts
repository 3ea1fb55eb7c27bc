import { tellAlarm } from '../../components/dialogs/showModal';
import { showToast } from '../../components/toast/toasts';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { outcomeOf } from '../../core/network/judgeReply';
import { mayHaveArrived } from '../../core/sent/conclude';
import { noteSent } from '../../core/sent/keepSent';
import { beginRequest, send, sendAgain } from '../../core/sent/sent';
import type { Fate, Outcome, SentWork } from '../../core/sent/types';
import { isSignedIn } from '../../core/session/sessionReducer';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { within } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { mayWantPanic } from '../panic/findPanicNumber';
import { needsHelp, senRIResponse } from '../panic/senRIResponse';
import { describePlace } from './describePlace';
import { type HelpPlace, isExact, mostRepeats, tellBetterPlaces } from './helpPlace';
import { findCall, findHelpPlace } from './readSOS';
import { getSOSPlace } from './sosService';
import { untilOut } from './untilOut';

const alertOrganisation = ({ position }: HelpPlace) => SOSServiceApi.sendSOSLocationApi(position);

/** The phone's place, which is looked for once more unless it has just been found; else the country. */
const findPlace = async (getState: () => RootState, then?: HelpPlace): Promise<HelpPlace | undefined> => {
  const { phone } = getState().geoLocationReducer;
  if (!isRecent(phone?.takenAt, Time.minute)) await within(LocationService.getPosition());
  return findHelpPlace(getState(), then);
};

/** Nobody can be sent to nowhere. As soon as the phone finds itself, it goes out; else the person names their country. */
const waitForPlace = ({ geoLocationReducer }: RootState): Outcome<'sos'> => {
  const maySearch = !isLocationRefused(geoLocationReducer);
  const { unknownLocationText, selectALocationText } = localeStrings;
  const reason = maySearch ? unknownLocationText : `${unknownLocationText}\n${selectALocationText}`;
  return { fate: 'refused', reason, isFinal: !maySearch, next: maySearch ? 'send' : undefined };
};

/** CANCEL came too late for it, or may have: whoever believes that nobody looks for them must read that. */
const tellTooLate = (fate: Fate): AppThunk => {
  const { SOSAlertSent, notConfirmedText, mayHaveArrivedText, sosSliderText } = localeStrings;
  const words =
    fate === 'taken'
      ? { title: SOSAlertSent }
      : { title: notConfirmedText, description: mayHaveArrivedText, description2: sosSliderText };
  return tellAlarm({ id: 'SOSArrived', ...words });
};

const noteUnanswered = (id: string): AppThunk<Promise<void>> =>
  noteSent<'sos'>(id, ({ content }) => ({
    content: { ...content, unanswered: (content.unanswered ?? 0) + 1 },
  }));

export const sosWork: SentWork<'sos'> = {
  send: (sent) => async (dispatch, getState) => {
    const place = await findPlace(getState, sent.content.place);
    if (!place) return waitForPlace(getState());
    await dispatch(beginRequest<'sos'>(sent.id, { content: { place } }));
    const isSameSession = authorizationManager.watchSession();
    const outcome = outcomeOf(await alertOrganisation(place), mayHaveArrived(sent));
    const isCalledOff = isSameSession() && !getState().sentReducer.mine.some(({ id }) => id === sent.id);
    if (isCalledOff && outcome.fate !== 'refused') dispatch(tellTooLate(outcome.fate));
    if (outcome.fate !== 'taken') return outcome;
    if (!isCalledOff) showToast('success', localeStrings.SOSAlertSent);
    return { fate: 'taken', next: isExact(place) ? undefined : 'follow' };
  },
  /** In the end the person says whether there should be another one. */
  ask: (sent) => async (dispatch) =>
    (sent.unanswered ?? 0) > mostRepeats ? { fate: 'unknown' } : dispatch(sosWork.send(sent)),
  /** The organisation knows only a country, an old place or a district: the exact one follows when the phone has found it. */
  follow: (sent) => (dispatch) =>
    dispatch(
      tellBetterPlaces(sent, async (place) => {
        const reply = await alertOrganisation(place);
        if (outcomeOf(reply).next === 'ask') await dispatch(noteUnanswered(sent.id));
        if (reply.fate !== 'taken') return undefined;
        const told = { ...place, address: await within(getSOSPlace(place.position)) };
        const where = describePlace(told).filter(Boolean).join(', ');
        showToast('success', `${localeStrings.SOSAlertSent}: ${where}`);
        return told;
      }),
    ),
  /** A timer's alert has settled it while it was under way. If nobody has got it, it goes out all the same. */
  watch: (sent) => async (dispatch, getState) => {
    const newest = getState().sentReducer.mine.findLast(({ kind }) => kind === 'sos');
    if (sent.next === 'send' && newest?.id === sent.id) await dispatch(sendAgain(sent, sent.sentAt));
    return { fate: 'unknown' };
  },
};

/**
 * Alerts the organisation. It counts as sent only when the service says so; until then a running timer goes on, which
 * raises an SOS by itself.
 */
export const doSendSOSNotification = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const content = { place: findHelpPlace(getState()) };
  const what = localeStrings.sosSliderText;
  return dispatch(send('sos', { what, content, subject: 'sos', isUrgent: true }));
};

/**
 * Alerts the organisation, and opens the dialer when the alert is on its way. Without a number it only alerts. While the
 * alert is on its way, and once the organisation has it, the numbers are only called.
 */
export const callForHelp =
  (number?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Signed out, the numbers can be called all the same.
    if (isSignedIn(getState()) && !findCall(getState(), 'sos')) {
      void dispatch(doSendSOSNotification());
      if (mayWantPanic(getState())) void dispatch(senRIResponse(needsHelp));
    }
    if (!number) return;
    await untilOut('sos');
    GotoDialer(number);
  };
