import { reachability } from '../../platform/device/reachability';
import { files } from '../../platform/storage/files';
import { secureStorage } from '../../platform/storage/secureStorage';
import { StorageKeys } from '../config/StorageKeys';
import { appStateManager } from '../lifecycle/appStateManager';
import { authorizationManager } from '../network/authorizationManager';
import { connectionManager } from '../network/connectionManager';
import { ports } from '../ports';
import { readStoredJson } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import type { AppThunk } from '../store/types';
import { attempt } from '../utils/attempt';
import { createLock } from '../utils/createLock';
import { Time } from '../utils/dayjs';
import { goesOutByItself, isStillWanted, waitWith } from './callsForHelp';
import { setSent } from './sentReducer';
import type { Outcome, Sent, SentContent, SentKind, SentKinds, SentWork } from './types';

const tag = 'SENT';

let kinds: SentKinds = {};

/** How each kind is sent. The start-up fills it from the areas. */
export const sentKinds = {
  fill: (all: SentKinds): void => {
    kinds = all;
  },
};

/** What has arrived needs no memory. */
const isUnsettled = ({ fate, isOwed }: Sent): boolean => fate !== 'taken' || isOwed === true;

/** What still has to go out of the files on the phone. */
const filesOf = (all: readonly Sent[]): readonly string[] => [
  ...new Set(all.filter(isUnsettled).flatMap(({ files: paths = [] }) => paths)),
];

const lock = createLock();

/** One write at a time, each with what holds by then. */
const store =
  ({ hasOtherFiles }: { hasOtherFiles: boolean }): AppThunk<Promise<void>> =>
  (_dispatch, getState) =>
    lock.run(async () => {
      const { all } = getState().sentReducer;
      await attempt(tag, () => {
        const key = StorageKeys.SENT;
        const left = all.filter(isUnsettled);
        return left.length > 0 ? secureStorage.set(key, JSON.stringify(left)) : secureStorage.remove(key);
      });
      if (hasOtherFiles) await attempt(tag, () => files.keep('sent', filesOf(all)));
    });

type Change = (all: readonly Sent[]) => readonly Sent[];

/** Nobody has to read of it any more, and nothing is left to do. */
const isDone = ({ isRead, isOwed, fate }: Sent): boolean => isRead === true && !isOwed && fate !== 'underWay';

const change =
  (update: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { all } = getState().sentReducer;
    const next = update(all).filter((sent) => !isDone(sent));
    dispatch(setSent(next));
    dispatch(ports.showNotSent());
    await dispatch(store({ hasOtherFiles: filesOf(all).join() !== filesOf(next).join() }));
  };

const replace =
  (changed: Sent): Change =>
  (all) =>
    all.map((sent) => (sent.id === changed.id ? changed : sent));

/** The step that each is at, with its session. */
const running = new Map<string, { session: number }>();

/** Returns the test whether no other step has begun since. */
const begin = ({ id }: Sent): (() => boolean) => {
  const step = { session: authorizationManager.sessionNumber };
  running.set(id, step);
  return () => running.get(id) === step;
};

const isRunning = ({ id }: Sent): boolean => running.get(id)?.session === authorizationManager.sessionNumber;

const findWork = async <Kind extends SentKind>({ kind }: Sent<Kind>): Promise<SentWork<Kind>> => {
  const work = await kinds[kind]?.();
  if (!work) throw new Error(`Nothing sends "${String(kind)}"`);
  return work as SentWork<Kind>;
};

/** What the last step has found no longer holds. */
const noFindings = {
  reason: undefined,
  isFinal: undefined,
  isOwed: undefined,
  isWaiting: undefined,
  parts: undefined,
};

/**
 * Takes one step of something that was sent, and keeps what has come of it, unless another step has begun meanwhile. When
 * the session ends over it, the next sign-in of the same person finds out.
 */
const take =
  (step: keyof SentWork, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    // What has arrived stays so, also when it could not be gone on with.
    const unknown: Outcome =
      sent.fate === 'taken' ? { fate: 'taken', isOwed: sent.isOwed } : { fate: 'unknown' };
    const isCurrent = begin(sent);
    const findCurrent = () => getState().sentReducer.all.find(({ id }) => id === sent.id);
    const outcome = await findWork(sent)
      .then((work) => (work[step] ? dispatch(work[step](sent)) : unknown))
      // Whatever has failed before its request began keeps no call for help on the phone.
      .catch(() => (findCurrent()?.isWaiting ? waitWith() : unknown));
    if (!isCurrent() || (!isSameSession() && outcome.fate === 'unknown')) return outcome;
    running.delete(sent.id);
    const current = findCurrent();
    if (!current) return outcome;
    const known = { ...current, ...noFindings, ...outcome } as Sent;
    await dispatch(change(replace(known)));
    const hasArrived = outcome.fate === 'taken' && sent.fate !== 'taken';
    if (hasArrived && outcome.isOwed) void dispatch(take('goOn', known));
    return outcome;
  };

/** Writes down what a step has found out before it goes on: the next start of the application knows it, too. */
export const noteSent =
  <Kind extends SentKind>(
    id: string,
    found: Partial<Pick<Outcome<Kind>, 'content' | 'parts' | 'isWaiting'>>,
  ): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.map((sent) => (sent.id === id ? ({ ...sent, ...found } as Sent) : sent))));

let count = 0;

const createId = (): string => {
  count += 1;
  return `${Date.now()}-${count}`;
};

/** What nobody has got yet isn't owed any more when something newer counts. */
const putOff = (sent: Sent): Sent => (sent.isWaiting ? { ...sent, isOwed: false, isWaiting: false } : sent);

/** The newest of a subject counts: nobody is asked about an answer that they have changed since. */
const supersede =
  ({ id, accountId, subject }: Sent): Change =>
  (all) =>
    all.map((sent) =>
      sent.subject === subject && sent.accountId === accountId && sent.id !== id
        ? { ...putOff(sent), isRead: true, isReplaced: true }
        : sent,
    );

interface Sending<Kind extends SentKind> {
  /** As the person knows it. */
  what: string;
  content: SentContent[Kind];
  /** Of two with the same subject, the newer one counts. Without it there is no other. */
  subject?: string;
  /** Paths of the files that go out with it. The phone keeps them for as long as that takes. */
  files?: readonly string[];
  /** When it is cut off, the next start says so at once, and doesn't wait for a service. */
  isUrgent?: boolean;
}

/**
 * Sends something that matters to the person. It is written down before its request goes out, so that its fate is told
 * whatever happens: by the screens that read it from the list, and by a dialog when it hasn't arrived.
 */
export const send =
  <Kind extends SentKind>(
    kind: Kind,
    { subject, ...sending }: Sending<Kind>,
  ): AppThunk<Promise<Outcome['fate']>> =>
  async (dispatch, getState) => {
    const [id, now] = [createId(), Date.now()];
    const { accountId } = getState().sentReducer;
    const isWaiting = goesOutByItself(kind);
    const facts = { id, accountId, sentAt: now, triedSince: now, subject: subject ?? id, isWaiting };
    const sent = { ...facts, ...sending, kind, fate: 'underWay' } as unknown as Sent;
    begin(sent);
    await dispatch(change((all) => [...supersede(sent)(all), sent]));
    return (await dispatch(take('send', sent))).fate;
  };

/** TRY AGAIN. What goes out may have changed since the last time. */
export const sendAgain =
  (sent: Sent): AppThunk<Promise<Outcome['fate']>> =>
  async (dispatch) => {
    const isNew = { fate: 'underWay', reason: undefined, isRead: false, isReplaced: false } as const;
    const next = { ...sent, ...isNew, isWaiting: goesOutByItself(sent.kind), sentAt: Date.now() };
    begin(sent);
    await dispatch(change((all) => supersede(next)(replace(next)(all))));
    return (await dispatch(take('send', next))).fate;
  };

/** The person has read of these. They leave, unless something is owed. */
export const markRead =
  (ids: readonly string[]): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.map((sent) => (ids.includes(sent.id) ? { ...sent, isRead: true } : sent))));

/** Takes some off the phone: what somebody else has sent, or what has been settled elsewhere. */
export const forgetSent =
  (isGone: (sent: Sent) => boolean): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.filter((sent) => !isGone(sent))));

/**
 * Comes right before the request of a call for help: from now on it may have arrived, and the phone knows that. Returns
 * what has become of one that isn't wanted any more.
 */
export const beginRequest =
  <Kind extends SentKind>(
    id: string,
    content: SentContent[Kind],
  ): AppThunk<Promise<Outcome<Kind> | undefined>> =>
  async (dispatch, getState) => {
    const sent = getState().sentReducer.all.find((each) => each.id === id);
    if (!sent || sent.isReplaced) return { fate: 'refused', isRead: true };
    // The phone may have slept over it.
    if (!isStillWanted(sent)) return { fate: 'refused', isRead: false };
    await dispatch(noteSent<Kind>(id, { content, isWaiting: false }));
    return undefined;
  };

/** Nobody has got what waits: it goes out as at the press, or the person says whether they still want it. */
const resume = (sent: Sent): AppThunk<Promise<unknown>> => {
  if (!sent.isWaiting) return take('goOn', sent);
  if (isStillWanted(sent)) return take('send', sent);
  return change(replace({ ...sent, ...noFindings, fate: 'refused', isRead: false }));
};

/** Goes on with everything of the person that nobody looks after at the moment, or with some of it. */
export const resumeSent =
  (isMeant: (sent: Sent) => boolean = () => true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const left = getState().sentReducer.mine.filter(
      (sent) => (sent.fate === 'underWay' || sent.isOwed) && !isRunning(sent) && isMeant(sent),
    );
    await Promise.all(left.map((sent) => dispatch(resume(sent))));
  };

/** What has gone out in the last minute may arrive any moment. */
export const mayJustArrive = ({ fate, parts = [], sentAt }: Sent): boolean =>
  [fate, ...parts.map((part) => part.fate)].includes('unknown') && Date.now() - sentAt < Time.minute;

const lookPauseMs = 5 * Time.second;

/** Reads what the last run has left. */
export const restoreSent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = await readStoredJson<Sent[]>(StorageKeys.SENT, secureStorage);
  const { all } = getState().sentReducer;
  // The application may begin anew in a process that goes on.
  const left = (Array.isArray(stored) ? stored : []).filter(({ id }) => !all.some((sent) => sent.id === id));
  const isCutOff = ({ isUrgent, fate }: Sent): boolean => isUrgent === true && fate === 'underWay';
  const known = left.map((sent): Sent =>
    isCutOff(sent) ? { ...sent, fate: sent.isWaiting ? 'refused' : 'unknown', isOwed: true } : sent,
  );
  dispatch(setSent([...known, ...all]));
};

/** What the network or a closed application has held up goes on as soon as it can. */
export const followSent = (): void => {
  const resume = async (): Promise<void> => {
    // What it says of the network has changed.
    currentStore.dispatch(ports.showNotSent());
    await attempt(tag, () => currentStore.dispatch(resumeSent()));
  };
  reachability.subscribe(({ isConnected }) => void (isConnected && resume()));
  appStateManager.addAppStateListener(resume);
  // Nobody should read "not confirmed", or an old state of things, until they come back to the application.
  const isDue = (sent: Sent): boolean =>
    mayJustArrive(sent) || (sent.isWaiting === true && connectionManager.isNetworkConnected);
  setInterval(() => void attempt(tag, () => currentStore.dispatch(resumeSent(isDue))), lookPauseMs);
};
