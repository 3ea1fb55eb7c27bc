import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { tellBetterPlaces } from '../../core/location/helpPlace';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { forgetSent, noteSent } from '../../core/sent/sent';
import type { Fate, SentPart, SentWork } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getContacts } from '../profile/getProfileRI';
import { sendLocation } from '../profile/sendLocation';
import { beaconV1Client } from '../shared/RiskIntelligenceApiService';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIEmergencyContact } from '../types';
import { untilPlaceIsKnown } from './untilPlaceIsKnown';

type KnownFate = Exclude<Fate, 'underWay'>;

const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;

const answerClient = () => beaconV1Client(undefined, { timeoutMs: longestAnswerMs });

const judge = (reply: { status?: number } | undefined): KnownFate => {
  if (!reply?.status) return 'unknown';
  return reply.status === HttpStatusCode.SUCCESS ? 'taken' : 'refused';
};

/** Declares the person's panic. It counts only once the service has taken it. */
const putUserInPanic = (): AppThunk<Promise<KnownFate>> => async (dispatch) => {
  const fate = judge(await answerClient().put(myself, { panicked: '1' }));
  if (fate === 'taken') dispatch(setPanicStatus(true));
  return fate;
};

/** Tells an emergency contact of the person's panic. */
const sendEmergency = async ({ name, phone }: RIEmergencyContact): Promise<SentPart> => ({
  what: name || phone,
  fate: judge(await answerClient().post(joinPath(RelativePathUrl.RIEmergencies, phone))),
});

/** Reports the person safe, which ends a panic once the service has taken it. */
const checkInRI = (): AppThunk<Promise<KnownFate>> => async (dispatch) => {
  const fate = judge(await answerClient().request({ method: 'PUT', path: myself, query: { ci: 1 } }));
  if (fate === 'taken') dispatch(setPanicStatus(false));
  return fate;
};

/** The contacts may not have come with the profile: then they are loaded now. */
const findContacts =
  (): AppThunk<Promise<readonly RIEmergencyContact[] | undefined>> => async (dispatch, getState) =>
    (await dispatch(getContacts())) ? getState().panicAlertsRIReducer.contactsList : undefined;

const contactsMissing = (): SentPart => ({ what: localeStrings.contactsText, fate: 'refused' });

const joinFates = (parts: readonly SentPart[]): KnownFate => {
  if (parts.every(({ fate }) => fate === 'taken')) return 'taken';
  return parts.some(({ fate }) => fate === 'refused') ? 'refused' : 'unknown';
};

/** The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. */
export const panicWork: SentWork<'panic'> = {
  send:
    ({ id, content, parts: before = [] }) =>
    async (dispatch) => {
      await untilPlaceIsKnown();
      const [declared] = before;
      const declaring = declared?.fate === 'taken' ? declared.fate : dispatch(putUserInPanic());
      const contacts = content.contacts ?? (await dispatch(findContacts()));
      const telling = contacts?.map((contact, index) => {
        const told = before[index + 1];
        return told?.fate === 'taken' ? told : sendEmergency(contact);
      });
      const others = await Promise.all(telling ?? [contactsMissing()]);
      const list = (fate: Fate): SentPart[] => [{ what: localeStrings.notSafeText, fate }, ...others];
      // The panic may hang longer than the messages.
      await dispatch(noteSent<'panic'>(id, { content: { contacts }, parts: list('underWay') }));
      const parts = list(await declaring);
      const fate = joinFates(parts);
      if (fate === 'taken') showToast('success', localeStrings.riAnswerTitle);
      return { fate, parts, content: { contacts } };
    },
};

/** Where the person is in their panic: reported until it is exact, also after a restart. */
const followPanic: SentWork<'panicPlace'>['send'] = (sent) => (dispatch, getState) =>
  dispatch(
    tellBetterPlaces(sent, async (place) => {
      const { id, contentKey } = getState().profileRIReducer;
      const { allowGhosting: ghosted } = getState().settingsReducer;
      return (await sendLocation(id, contentKey, { ghosted, position: place.position })) ? place : undefined;
    }),
  );

export const panicPlaceWork: SentWork<'panicPlace'> = { send: followPanic, goOn: followPanic };

/** With "I am safe" goes where the person is. Nobody waits long for it. */
const reportPlace = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const { allowGhosting: ghosted } = getState().settingsReducer;
  return attempt('SAFETY', () => withTimeout(sendLocation(id, contentKey, { ghosted }), 1000));
};

export const safeWork: SentWork<'safe'> = {
  send: () => async (dispatch, getState) => {
    const { isPanic } = getState().panicAlertsRIReducer;
    const { sosSliderText, eventEndedText, replySubmittedText } = localeStrings;
    await dispatch(reportPlace());
    const fate = await dispatch(checkInRI());
    if (fate !== 'taken') return { fate };
    // Nobody has to look for them any more.
    await dispatch(forgetSent(({ kind }) => kind === 'panicPlace'));
    showToast('success', isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText);
    return { fate };
  },
};
