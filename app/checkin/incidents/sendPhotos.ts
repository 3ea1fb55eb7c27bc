import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { Reply } from '../../core/network/judgeReply';
import { send } from '../../core/sent/sent';
import type { Outcome, Sent, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { createLock } from '../../core/utils/createLock';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { files } from '../../platform/storage/files';
import { judgeSending } from '../api/judgeSending';
import { SentrelApiService } from '../api/SentrelApiService';
import type { IncidentPhoto } from '../types';

/** Several at once would starve each other on a weak network. */
const lock = createLock();

const tries = 3;

/** A photo is large and a network weak: one that breaks off is sent again at once. */
const uploadPatiently = async (photo: IncidentPhoto, left = tries): Promise<Reply> => {
  const reply = await SentrelApiService.uploadPhoto(photo.path, photo.incidentId, photo.index);
  return reply.fate === 'unknown' && left > 1 ? uploadPatiently(photo, left - 1) : reply;
};

const upload = async (photo: IncidentPhoto): Promise<Outcome<'photo'>> => {
  const path = await files.find(photo.path);
  const { fileUnavailableTitle, photoRefusedText, photosWaitText } = localeStrings;
  // People who have read that it waits must also know that it is lost.
  const lose = (reason: string) => ({ fate: 'refused', reason, isFinal: true, isRead: false }) as const;
  if (!path) return lose(fileUnavailableTitle);
  const reply = await uploadPatiently({ ...photo, path });
  if (reply.fate === 'taken') return { fate: 'taken' };
  if (reply.fate === 'refused' && reply.isFinal) return lose(photoRefusedText);
  const sending = judgeSending(reply);
  return sending.isRead ? sending : { fate: 'refused', reason: photosWaitText, isOwed: true };
};

const doOthersWait = ({ sentReducer }: RootState, { id }: Sent): boolean =>
  sentReducer.mine.some((other) => other.kind === 'photo' && other.isOwed && other.id !== id);

const sendPhoto =
  (sent: Sent<'photo'>): AppThunk<Promise<Outcome<'photo'>>> =>
  async (_dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const release = await lock.acquire();
    try {
      if (!isSameSession()) return { fate: 'unknown' };
      const outcome = await upload(sent.content);
      // The person knows that some were waiting, and wants to know when they have gone.
      if (outcome.fate === 'taken' && sent.isOwed && !doOthersWait(getState(), sent))
        showToast('success', localeStrings.photosSentText);
      return outcome;
    } finally {
      release();
    }
  };

export const photoWork: SentWork<'photo'> = { send: sendPhoto, goOn: sendPhoto };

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
      void dispatch(send('photo', { what, content: { path, incidentId, index }, files: [path] }));
    });
  };
