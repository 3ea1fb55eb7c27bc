import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { StorageKeys } from '../../core/config/StorageKeys';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { authorizationManager } from '../../core/network/authorizationManager';
import { inTurn } from '../../core/network/inTurn';
import { createStoredList } from '../../core/settings/createStoredList';
import { readAccountId } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { attempt } from '../../core/utils/attempt';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { reachability } from '../../platform/device/reachability';
import { files } from '../../platform/storage/files';
import { SentrelApiService } from '../api/SentrelApiService';

/** A photo that the service hasn't taken yet. It lies on the phone, so that it isn't lost with the application. */
interface WaitingPhoto {
  /** Whose report it belongs to. */
  accountId: string;
  incidentId: string;
  title: string;
  /** Its place among the photos of the report, from 0. */
  index: number;
  count: number;
  path: string;
}

const { read, change } = createStoredList<WaitingPhoto>(StorageKeys.WAITING_PHOTOS);

const keyOf = ({ incidentId, index }: WaitingPhoto): string => `${incidentId} ${index}`;

const forget = (photo: WaitingPhoto): Promise<void> =>
  change((photos) => photos.filter((each) => keyOf(each) !== keyOf(photo)));

/** What is no longer on the phone can't be tried again. */
const upload = async (photo: WaitingPhoto): Promise<'sent' | 'failed' | 'gone'> => {
  const { path, incidentId, index } = photo;
  const isSent = await attempt('INCIDENT PHOTO', () =>
    SentrelApiService.uploadPhoto(path, incidentId, index),
  );
  if (!isSent && (await files.exists(path))) return 'failed';
  await forget(photo);
  return isSent ? 'sent' : 'gone';
};

const describe = ({ title, index, count }: WaitingPhoto): string =>
  `${localeStrings.sentrelPhotos} ${isolate(`${index + 1}/${count}`)}: ${isolate(title)}`;

/** Some have failed before: the person wants to know when they are gone. */
let areOverdue = false;
/** Of these the person has read that they wait. That they go on failing is no news. */
const told = new Set<string>();
let isWatching = false;

/** While the message is up, it offers the next try itself. */
const sendOverdue = (): void => {
  const isMessageUp = currentStore.getState().modalReducer.shouldUIModalBeShown;
  if (areOverdue && !isMessageUp) void attempt('INCIDENT PHOTO', sendWaitingPhotos);
};

const tryAgain = (): void => {
  told.clear();
  void sendWaitingPhotos();
};

/** Whoever has put the message away needn't think of it again. */
const keepTrying = (): void => {
  if (isWatching) return;
  isWatching = true;
  reachability.subscribe(({ isConnected }) => {
    if (isConnected) sendOverdue();
  });
  appStateManager.addAppStateListener(sendOverdue);
};

/** What is no longer on the phone is lost, and told in any case. */
const tell = (result: 'failed' | 'gone', photos: WaitingPhoto[], session: number): void => {
  if (photos.length === 0) return;
  const sendings = photos.map((photo) => ({ what: describe(photo), outcome: 'refused' as const }));
  const wayOn =
    result === 'failed'
      ? { reason: localeStrings.photosWaitText, retry: tryAgain, onClosed: sendOverdue }
      : { reason: localeStrings.fileUnavailableTitle };
  currentStore.dispatch(tellNotSent({ sendings, session, ...wayOn }));
};

/**
 * Sends the photos that wait, one after the other: several at once would starve each other on a weak network. The person
 * hears of those that fail, wherever they are by then. They go on waiting until the next try.
 */
export const sendWaitingPhotos = inTurn(async (): Promise<void> => {
  const session = authorizationManager.sessionNumber;
  const accountId = await readAccountId();
  const results = { sent: [] as WaitingPhoto[], failed: [] as WaitingPhoto[], gone: [] as WaitingPhoto[] };
  for (const photo of await read()) {
    if (session !== authorizationManager.sessionNumber) return;
    if (photo.accountId === accountId) results[await upload(photo)].push(photo);
  }
  const { sent, failed, gone } = results;
  tell('gone', gone, session);
  tell(
    'failed',
    failed.filter((photo) => !told.has(keyOf(photo))),
    session,
  );
  failed.forEach((photo) => told.add(keyOf(photo)));
  if (areOverdue && sent.length > 0 && failed.length === 0)
    showToast('success', localeStrings.photosSentText);
  areOverdue = failed.length > 0;
  if (areOverdue) keepTrying();
});

/** The same after a start: what still waits has failed before. */
export const resumeWaitingPhotos = (): Promise<void> => {
  areOverdue = true;
  return sendWaitingPhotos();
};

interface Incident {
  id: string;
  title: string;
}

/** Ends when the photos are safe on the phone; they go out behind the person's back. */
export const uploadListPhotos = async (
  { id: incidentId, title }: Incident,
  paths: readonly string[],
): Promise<void> => {
  if (paths.length === 0) return;
  const accountId = await readAccountId();
  const count = paths.length;
  const added = paths.map((path, index) => ({ accountId, incidentId, title, index, count, path }));
  await change((photos) => [...photos, ...added]);
  void sendWaitingPhotos();
};
