import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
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

/** Several at once would starve each other on a weak network. */
const lock = createLock();

const upload = async ({ path, incidentId, index }: IncidentPhoto): Promise<Outcome<'photo'>> => {
  const place = await files.find(path);
  const { fileUnavailableTitle: reason, photosWaitText } = localeStrings;
  // People who have read that it waits must also know that it is lost.
  if (!place) return { fate: 'refused', reason, isFinal: true, isRead: false };
  const isTaken = await attempt('INCIDENT PHOTO', () =>
    SentrelApiService.uploadPhoto(place, incidentId, index),
  );
  return isTaken ? { fate: 'taken' } : { fate: 'refused', reason: photosWaitText, isOwed: true };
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
