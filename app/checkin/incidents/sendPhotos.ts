import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { Reply } from '../../core/network/judgeReply';
import { forEver } from '../../core/sent/keepSent';
import { send } from '../../core/sent/sent';
import type { Outcome, Sent, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { files } from '../../platform/storage/files';
import { SentrelApiService } from '../api/SentrelApiService';
import type { IncidentPhoto } from '../types';
import { photoNotice } from './photoNotice';

/** Several at once would starve each other on a weak network. */
const lock = createLock();

const tries = 3;

/** A photo is large and a network weak: one that breaks off is sent again at once. */
const uploadPatiently = async (photo: IncidentPhoto, left = tries): Promise<Reply> => {
  const isSameSession = authorizationManager.watchSession();
  const reply = await SentrelApiService.uploadPhoto(photo.path, photo.incidentId, photo.index);
  const goesAgain = reply.fate === 'unknown' && left > 1 && isSameSession();
  return goesAgain ? uploadPatiently(photo, left - 1) : reply;
};

const upload = async (photo: IncidentPhoto): Promise<Outcome<'photo'>> => {
  const path = await files.find(photo.path);
  const { fileUnavailableTitle, photoRefusedText, photosWaitText } = localeStrings;
  const lose = (reason: string) => ({ fate: 'refused', reason, isFinal: true }) as const;
  if (!path) return lose(fileUnavailableTitle);
  const reply = await uploadPatiently({ ...photo, path });
  if (reply.fate === 'taken') return { fate: 'taken' };
  if (reply.fate === 'refused' && reply.isFinal) return lose(photoRefusedText);
  // It takes its place among the others, and does no harm twice.
  return { fate: 'refused', next: 'send', reason: photosWaitText };
};

const othersOf = ({ sentReducer }: RootState, { id }: Sent): readonly Sent[] =>
  sentReducer.mine.filter((other) => other.kind === 'photo' && other.id !== id);

const sendNext =
  (sent: Sent<'photo'>): AppThunk<Promise<Outcome<'photo'>>> =>
  async (_dispatch, getState) => {
    await photoNotice.show(sent.what);
    const outcome = await upload(sent.content).finally(photoNotice.hide);
    const others = othersOf(getState(), sent);
    // The person knows that some were waiting, or has pressed TRY AGAIN, and wants to know when they have gone.
    const wasWaiting = sent.fate === 'refused' || sent.triedSince < sent.sentAt;
    if (outcome.fate === 'taken' && wasWaiting && !others.some(({ next }) => next))
      showToast('success', localeStrings.photosSentText);
    if (!outcome.next) await attempt('INCIDENT PHOTO', () => files.close([sent.content.path]));
    return outcome;
  };

const sendPhoto =
  (sent: Sent<'photo'>): AppThunk<Promise<Outcome<'photo'>>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    return lock.run(async () => (isSameSession() ? dispatch(sendNext(sent)) : { fate: 'unknown' }));
  };

export const photoWork: SentWork<'photo'> = { send: sendPhoto };

interface Incident {
  id: string;
  title: string;
}

/** The photos go out behind the person's back. Those that fail wait on the phone for the next network. */
export const uploadListPhotos =
  ({ id: incidentId, title }: Incident, paths: readonly string[]): AppThunk =>
  (dispatch) => {
    paths.forEach((path, index) => {
      const place = isolate(`${index + 1}/${paths.length}`);
      const what = `${localeStrings.sentrelPhotos} ${place}: ${isolate(title)}`;
      const content = { path, incidentId, index };
      void dispatch(send('photo', { what, content, files: [path], lastsMs: forEver }));
    });
  };
