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
import { setSent } from './sentReducer';
import type { Next, Outcome, Sent, SentContent, SentKind, SentKinds, SentWork } from './types';

const tag = 'SENT';

let kinds: SentKinds = {};

/** How each kind is sent. The start-up fills it from the areas. */
export const sentKinds = {
  fill: (all: SentKinds): void => {
    kinds = all;
  },
};

/** What has arrived needs no memory. */
const isUnsettled = ({ fate, next }: Sent): boolean => fate !== 'taken' || next !== undefined;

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
const isDone = ({ isRead, next }: Sent): boolean => isRead === true && !next;

const change =
  (update: Change): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { all } = getState().sentReducer;
    const changed = update(all).filter((sent) => !isDone(sent));
    dispatch(setSent(changed));
    dispatch(ports.showNotSent());
    await dispatch(store({ hasOtherFiles: filesOf(all).join() !== filesOf(changed).join() }));
  };

/** Writes down what a step has found out before it goes on: the next start of the application knows it, too. */
export const noteSent = <Kind extends SentKind>(
  id: string,
  found: Partial<Sent<Kind>>,
): AppThunk<Promise<void>> =>
  change((all) => all.map((sent) => (sent.id === id ? ({ ...sent, ...found } as Sent) : sent)));

interface Step {
  begunAt: number;
  /** For as long as it lasts. */
  session?: number;
}

/** The last step of each. */
const steps = new Map<string, Step>();

/** Returns the test whether no other step has begun since. */
const begin = ({ id }: Sent): (() => boolean) => {
  const step = { begunAt: Date.now(), session: authorizationManager.sessionNumber };
  steps.set(id, step);
  return () => steps.get(id) === step;
};

const isRunning = ({ id }: Sent): boolean => steps.get(id)?.session === authorizationManager.sessionNumber;

const findWork = async <Kind extends SentKind>({ kind }: Sent<Kind>): Promise<SentWork<Kind>> => {
  const work = await kinds[kind]?.();
  if (!work) throw new Error(`Nothing sends "${String(kind)}"`);
  return work as SentWork<Kind>;
};

/** Later than this the person may be at home again, and says themselves whether they still want it. */
export const hasLapsed = ({ sentAt, lastsMs }: Sent): boolean => Math.abs(Date.now() - sentAt) > lastsMs;

/** What is known when a step has found out nothing. Until its request begins, nobody can have it. */
const leaveOff = ({ fate, next, parts, isReplaced }: Sent): Omit<Outcome, 'content'> => {
  if (isReplaced) return { fate: 'unknown' };
  if (fate === 'taken') return { fate, next, parts };
  return { fate: next === 'ask' || fate === 'unknown' ? 'unknown' : 'refused', next, parts };
};

/** A request that was cut off may still arrive for so long: until then, that it isn't there says nothing. */
const longestWayMs = Time.minute;

const runStep =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const work = await findWork(sent);
    const run = sent.isReplaced ? work.watch : work[step];
    const outcome: Outcome = run ? await dispatch(run(sent)) : { fate: 'unknown' };
    const isMissing = step === 'ask' && outcome.fate === 'refused' && !outcome.next && !outcome.isFinal;
    const mayArrive = isMissing && Date.now() - sent.sentAt < longestWayMs;
    return mayArrive ? { ...outcome, fate: 'unknown', next: 'ask' } : outcome;
  };

/** What the last step has found no longer holds. */
const noFindings = { reason: undefined, isFinal: undefined, next: undefined, parts: undefined };

/** The one place that ends what the phone does by itself. Whoever has read that it goes on hears of that, too. */
const conclude = (step: Next, sent: Sent, outcome: Outcome): Sent => {
  const next = hasLapsed(sent) ? undefined : outcome.next;
  const hasArrived = outcome.fate === 'taken';
  const isNews = hasArrived ? sent.isUrgent : !next;
  return {
    ...sent,
    ...noFindings,
    ...outcome,
    next,
    tries: next === step ? sent.tries + 1 : 1,
    arrivedAt: hasArrived ? (sent.arrivedAt ?? Date.now()) : undefined,
    isRead: sent.isReplaced ?? outcome.isRead ?? (isNews ? false : sent.isRead),
  } as Sent;
};

/**
 * Takes one step of something that was sent, and keeps what has come of it, unless another step has begun meanwhile. When
 * the session ends over it, the next sign-in of the same person finds out.
 */
const take =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const isCurrent = begin(sent);
    const findCurrent = () => getState().sentReducer.all.find(({ id }) => id === sent.id);
    const outcome = await dispatch(runStep(step, sent)).catch(() => leaveOff(findCurrent() ?? sent));
    if (!isCurrent() || (!isSameSession() && outcome.fate === 'unknown')) return outcome;
    steps.set(sent.id, { begunAt: Date.now() });
    const current = findCurrent();
    if (!current) return outcome;
    // The sign-in says what waits for it.
    const isTold = !isSameSession() && !current.isUrgent && outcome.next === 'send';
    const known = conclude(step, current, isTold ? { ...outcome, isRead: true } : outcome);
    await dispatch(noteSent(sent.id, known));
    if (known.next === 'follow' && current.fate !== 'taken') void dispatch(take('follow', known));
    return outcome;
  };

/** Comes right before the request: from now on it may have arrived. Throws when nobody wants it any more. */
export const beginRequest =
  <Kind extends SentKind>(id: string, content?: SentContent[Kind]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sent = getState().sentReducer.all.find((each) => each.id === id);
    // The phone may have slept over it.
    if (!sent || sent.isReplaced || hasLapsed(sent)) throw new Error('Nobody wants it any more');
    await dispatch(noteSent(id, { next: 'ask', content: content ?? sent.content }));
  };

let count = 0;

const createId = (): string => {
  count += 1;
  return `${Date.now()}-${count}`;
};

/** The newest of a subject counts. What nobody has got of the others doesn't go out any more, and nobody is asked about it. */
const supersede =
  ({ id, accountId, subject }: Sent): Change =>
  (all) =>
    all.map((sent) => {
      if (sent.subject !== subject || sent.accountId !== accountId || sent.id === id) return sent;
      return { ...sent, next: sent.next === 'ask' ? 'ask' : undefined, isRead: true, isReplaced: true };
    });

/** What holds until a service has heard it. */
export const forEver = Number.MAX_SAFE_INTEGER;

/** TRY AGAIN. What goes out may have changed since the last time. */
export const sendAgain =
  (before: Sent): AppThunk<Promise<Outcome['fate']>> =>
  async (dispatch) => {
    const isNew = { fate: 'underWay', next: 'send', reason: undefined, isRead: undefined } as const;
    const sent = { ...before, ...isNew, isReplaced: undefined, sentAt: Date.now(), tries: 0 };
    begin(sent);
    await dispatch(change((all) => [...supersede(sent)(all).filter(({ id }) => id !== sent.id), sent]));
    return (await dispatch(take('send', sent))).fate;
  };

interface Sending<Kind extends SentKind> {
  /** As the person knows it. */
  what: string;
  content: SentContent[Kind];
  /** Of two with the same subject, the newer one counts. Without it there is no other. */
  subject?: string;
  /** Paths of the files that go out with it. The phone keeps them for as long as that takes. */
  files?: readonly string[];
  /** The person counts on it, and hears at once when it fails. */
  isUrgent?: boolean;
  /** For so long the phone goes on by itself: an hour, if nothing else is said. */
  lastsMs?: number;
}

/**
 * Sends something that matters to the person. It is written down before its request goes out, so that its fate is told
 * whatever happens: by the screens that read it from the list, and by a dialog when it hasn't arrived.
 */
export const send =
  <Kind extends SentKind>(
    kind: Kind,
    { subject, lastsMs = Time.hour, ...sending }: Sending<Kind>,
  ): AppThunk<Promise<Outcome['fate']>> =>
  (dispatch, getState) => {
    const [id, triedSince] = [createId(), Date.now()];
    const { accountId } = getState().sentReducer;
    const facts = { id, accountId, triedSince, subject: subject ?? id, lastsMs };
    return dispatch(sendAgain({ ...facts, ...sending, kind } as unknown as Sent));
  };

/** The person has read of these. They leave, unless something is left to do. */
export const markRead =
  (ids: readonly string[]): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.map((sent) => (ids.includes(sent.id) ? { ...sent, isRead: true } : sent))));

/** Takes some off the phone: what somebody else has sent, or what has been settled elsewhere. */
export const forgetSent =
  (isGone: (sent: Sent) => boolean): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(change((all) => all.filter((sent) => !isGone(sent))));

const goOn =
  (isMeant: (sent: Sent) => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const left = getState().sentReducer.mine.filter((sent) => !isRunning(sent) && isMeant(sent));
    await Promise.all(left.map((sent) => sent.next && dispatch(take(sent.next, sent))));
  };

/** Goes on with everything of the person that nobody looks after at the moment, or with some of it. */
export const resumeSent =
  (isMeant: (sent: Sent) => boolean = () => true): AppThunk<Promise<void>> =>
  (dispatch) => {
    // How long ago that was has changed, too.
    dispatch(ports.showNotSent());
    return dispatch(goOn(isMeant));
  };

/** As an older version of the application has written it down. Photos and reports may have waited since then. */
type Stored = Sent & { isOwed?: boolean; isWaiting?: boolean };

const readOld = ({ isOwed, isWaiting, ...sent }: Stored): Sent => {
  if (sent.lastsMs !== undefined) return sent;
  const left = isWaiting || sent.fate === 'refused' ? 'send' : 'ask';
  const next = isOwed || sent.fate === 'underWay' ? left : undefined;
  const lastsMs = sent.isUrgent ? Time.hour : forEver;
  return { ...sent, next: next && sent.fate === 'taken' ? 'follow' : next, lastsMs, tries: 0 };
};

/** Reads what the last run has left. */
export const restoreSent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = await readStoredJson<Stored[]>(StorageKeys.SENT, secureStorage);
  const { all } = getState().sentReducer;
  // The application may begin anew in a process that goes on.
  const left = (Array.isArray(stored) ? stored : []).filter(({ id }) => !all.some((sent) => sent.id === id));
  const known = left.map(readOld).map((sent) => (sent.isUrgent ? { ...sent, ...leaveOff(sent) } : sent));
  dispatch(setSent([...known, ...all]));
};

const lookPauseMs = 5 * Time.second;

/** Each pause is longer than the last. Without a network only what is over is due: the person hears of it. */
const isDue = (sent: Sent): boolean => {
  const longestMs = sent.isUrgent ? Time.minute : 15 * Time.minute;
  const pauseMs = Math.min(lookPauseMs * 3 ** (sent.tries - 1), longestMs);
  const isTime = Date.now() - (steps.get(sent.id)?.begunAt ?? 0) >= pauseMs;
  return hasLapsed(sent) || (isTime && connectionManager.isNetworkConnected);
};

/** What the network or a closed application has held up goes on as soon as it can, and the rest every now and then. */
export const followSent = (): void => {
  const follow = async (work: AppThunk<Promise<void>>): Promise<void> => {
    await attempt(tag, () => currentStore.dispatch(work));
  };
  // A network that comes and goes must not send ten alarms where one may have arrived.
  const resume = () => follow(resumeSent((sent) => sent.next === 'send' || isDue(sent)));
  reachability.subscribe(({ isConnected }) => void (isConnected && resume()));
  appStateManager.addAppStateListener(resume);
  setInterval(() => void follow(goOn(isDue)), lookPauseMs);
};
