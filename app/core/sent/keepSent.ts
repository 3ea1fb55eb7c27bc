import { backgroundTasks } from '../../platform/device/backgroundTasks';
import { files } from '../../platform/storage/files';
import { secureStorage } from '../../platform/storage/secureStorage';
import { StorageKeys } from '../config/StorageKeys';
import { ports } from '../ports';
import { readStoredJson } from '../settings/readStoredJson';
import type { AppThunk } from '../store/types';
import { attempt } from '../utils/attempt';
import { createLock } from '../utils/createLock';
import { leaveOff } from './conclude';
import { setSent } from './sentReducer';
import type { Sent, SentKind } from './types';

/** Something is left to do or to tell: what has arrived, and needs nothing more, is not kept for the next start. */
const isUnsettled = ({ fate, next }: Sent): boolean => fate !== 'taken' || next !== undefined;

/** Also what has arrived is kept for as long as something older of its subject may arrive after it. */
const isNeeded = (sent: Sent, _index: number, all: readonly Sent[]): boolean =>
  isUnsettled(sent) || all.some(({ subject, isReplaced }) => isReplaced && subject === sent.subject);

/** The files on the phone that still have to go out. */
const filesOf = (all: readonly Sent[]): readonly string[] => [
  ...new Set(all.filter(isUnsettled).flatMap(({ files: paths = [] }) => paths)),
];

const lock = createLock();

/** Writes the list to the phone: one write at a time, each with the list as it is by then. */
const store =
  ({ hasOtherFiles }: { hasOtherFiles: boolean }): AppThunk<Promise<void>> =>
  (_dispatch, getState) =>
    lock.run(async () => {
      const { all } = getState().sentReducer;
      await attempt('SENT', () => {
        const key = StorageKeys.SENT;
        const left = all.filter(isNeeded);
        return left.length > 0 ? secureStorage.set(key, JSON.stringify(left)) : secureStorage.remove(key);
      });
      if (hasOtherFiles) await attempt('SENT', () => files.keep('sent', filesOf(all)));
    });

const wakeLock = createLock();

/** While something is left to do, the system wakes the application with the network, also a closed one. */
export const keepAwake = (): AppThunk<Promise<boolean>> => (_dispatch, getState) =>
  wakeLock.run(() =>
    attempt('SENT', () =>
      backgroundTasks.wakeWithNetwork(getState().sentReducer.mine.some(({ next }) => next !== undefined)),
    ),
  );

export type Change = (all: readonly Sent[]) => readonly Sent[];

/** Nobody has to read of it any more, and nothing is left to do. */
const isDone = ({ isRead, next }: Sent): boolean => isRead === true && !next;

/** Changes the list of what was sent, and keeps it on the phone. What is done leaves it. */
export const change =
  (update: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { all } = getState().sentReducer;
    const changed = update(all).filter((sent) => !isDone(sent));
    dispatch(setSent(changed));
    dispatch(ports.tellFates());
    await dispatch(store({ hasOtherFiles: filesOf(all).join() !== filesOf(changed).join() }));
    // No call for help waits for that.
    void dispatch(keepAwake());
  };

/** Writes down what a step has found out before it goes on: the next start of the application knows it, too. */
export const noteSent = <Kind extends SentKind>(
  id: string,
  find: (sent: Sent<Kind>) => Partial<Sent<Kind>>,
): AppThunk<Promise<void>> =>
  change((all) =>
    all.map((sent) => (sent.id === id ? ({ ...sent, ...find(sent as Sent<Kind>) } as Sent) : sent)),
  );

/** The person has read of these. They leave, unless something is left to do. */
export const markRead =
  (ids: readonly string[]): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.map((sent) => (ids.includes(sent.id) ? { ...sent, isRead: true } : sent))));

/** Takes off the phone what the person has sent and nobody wants any more, or what has been settled elsewhere. */
export const forgetSent =
  (isGone: (sent: Sent) => boolean): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // What waits for another of their accounts shows nowhere: no press means it.
    const { accountId } = getState().sentReducer;
    return dispatch(change((all) => all.filter((sent) => sent.accountId !== accountId || !isGone(sent))));
  };

/** What holds until a service has heard it. */
export const forEver = Number.MAX_SAFE_INTEGER;

/** Reads what the last run has left. */
export const restoreSent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = await readStoredJson<Sent[]>(StorageKeys.SENT, secureStorage);
  const { all } = getState().sentReducer;
  // The application may begin anew in a process that goes on.
  const left = (Array.isArray(stored) ? stored : []).filter(({ id }) => !all.some((sent) => sent.id === id));
  const known = left.map((sent) => (sent.isUrgent ? { ...sent, ...leaveOff(sent) } : sent));
  dispatch(setSent([...known, ...all]));
};
