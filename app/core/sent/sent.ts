import { reachability } from '../../platform/device/reachability';
import { appStateManager } from '../lifecycle/appStateManager';
import { followers } from '../lifecycle/followers';
import { authorizationManager } from '../network/authorizationManager';
import { connectionManager } from '../network/connectionManager';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import type { AppThunk, RootState } from '../store/types';
import { untilState } from '../store/untilState';
import { attempt } from '../utils/attempt';
import { Time } from '../utils/dayjs';
import { logFault } from '../utils/log';
import { conclude, hasLapsed, leaveOff } from './conclude';
import { type Change, change, keepAwake, noteSent } from './keepSent';
import type { Next, Outcome, Sent, SentContent, SentKind, SentKinds, SentWork } from './types';

const tag = 'SENT';

let kinds: SentKinds = {};

/** How each kind is sent. The start-up fills it from the areas. */
export const sentKinds = {
  fill: (all: SentKinds): void => {
    kinds = all;
  },
};

interface Step {
  /** When it began, or has ended. */
  at: number;
  /** The session in which it runs; absent once the step has ended. */
  session?: number;
}

/** The last step of each. */
const steps = new Map<string, Step>();

/** Returns the test whether no other step has begun since. */
const begin = ({ id }: Sent): (() => boolean) => {
  const step = { at: Date.now(), session: authorizationManager.sessionNumber };
  steps.set(id, step);
  return () => steps.get(id) === step;
};

/** Somebody looks after it at this moment. */
export const isRunning = ({ id }: Sent): boolean =>
  steps.get(id)?.session === authorizationManager.sessionNumber;

const findWork = async <Kind extends SentKind>({ kind }: Sent<Kind>): Promise<SentWork<Kind>> => {
  const work = await kinds[kind]?.();
  if (!work) throw new Error(`Nothing sends "${String(kind)}"`);
  return work as SentWork<Kind>;
};

/** A request that was cut off may still arrive for so long: until then, that it isn't there says nothing. */
const longestWayMs = Time.minute;

const runStep =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const work = await findWork(sent);
    const { ask = work.send, follow, watch } = work;
    const run = sent.isReplaced ? watch : { send: work.send, ask, follow }[step];
    const outcome: Outcome = run ? await dispatch(run(sent)) : { fate: 'unknown' };
    const isMissing = step === 'ask' && outcome.fate === 'refused' && !outcome.next && !outcome.isFinal;
    const mayArrive = isMissing && Date.now() - sent.sentAt < longestWayMs;
    return mayArrive ? { ...outcome, fate: 'unknown', next: 'ask' } : outcome;
  };

const findById = ({ sentReducer }: RootState, id: string): Sent | undefined =>
  sentReducer.all.find((sent) => sent.id === id);

/** Writes down what has come of a step. Nothing when it was taken off the phone meanwhile. */
const keep =
  (step: Next, id: string, outcome: Outcome): AppThunk<Promise<Sent | undefined>> =>
  async (dispatch, getState) => {
    steps.set(id, { at: Date.now() });
    const before = findById(getState(), id);
    const known = before && conclude(before, step, outcome);
    if (known) await dispatch(noteSent(id, () => known));
    return known;
  };

/** Takes one step of something that was sent, and keeps what has come of it, unless another step has begun meanwhile. */
const take =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const isLast = begin(sent);
    const outcome = await dispatch(runStep(step, sent)).catch((error: unknown) => {
      logFault(`${tag}: ${sent.kind} failed`, error);
      return leaveOff(findById(getState(), sent.id) ?? sent);
    });
    // When the session has ended over it, the next sign-in of the same person finds out.
    if (!isLast() || (outcome.fate === 'unknown' && !isSameSession())) return outcome;
    // That sign-in also says what waits for it.
    const isTold = outcome.next === 'send' && !isSameSession() && !sent.isUrgent;
    const known = await dispatch(keep(step, sent.id, isTold ? { ...outcome, isRead: true } : outcome));
    if (known?.next === 'follow' && step !== 'follow') void dispatch(take('follow', known));
    return outcome;
  };

/** Comes right before the request: from now on it may have arrived. Throws when nobody wants it any more. */
export const beginRequest =
  <Kind extends SentKind>(id: string, known: Partial<Sent<Kind>> = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Never in the name of somebody who has signed in since.
    const sent = getState().sentReducer.mine.find((each) => each.id === id);
    // The phone may have slept over it.
    if (!sent || sent.isReplaced || hasLapsed(sent)) throw new Error('Nobody wants it any more');
    await dispatch(noteSent<Kind>(id, () => ({ ...known, next: 'ask' })));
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

/** Each press, the first one and TRY AGAIN. What goes out may have changed since the last time. */
export const sendAgain =
  (before: Sent, sentAt = Date.now()): AppThunk<Promise<Outcome['fate']>> =>
  async (dispatch) => {
    const isNew = { fate: 'underWay', next: 'send', reason: undefined, isRead: undefined } as const;
    const parts = before.parts?.map((part) => (part.fate === 'taken' ? part : { ...part, next: 'send' }));
    const sent = { ...before, ...isNew, parts, isReplaced: undefined, sentAt, tries: 0 } as Sent;
    // What comes of an older step no longer counts, and no other one begins meanwhile.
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
    return dispatch(sendAgain({ ...facts, ...sending, kind } as unknown as Sent, triedSince));
  };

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

const lookPauseMs = 5 * Time.second;

/**
 * Each pause is longer than the last, also when the clock was set back meanwhile. Without a network only what is over is
 * due: the person hears of it.
 */
const isDue = (sent: Sent): boolean => {
  const longestMs = sent.isUrgent ? Time.minute : 15 * Time.minute;
  const pauseMs = Math.min(lookPauseMs * 3 ** (sent.tries - 1), longestMs);
  const isTime = Math.abs(Date.now() - (steps.get(sent.id)?.at ?? 0)) >= pauseMs;
  return hasLapsed(sent) || (isTime && connectionManager.isNetworkConnected);
};

/** A network that comes and goes must not send ten alarms where one may have arrived. */
const canGoOn = (sent: Sent): boolean => sent.next === 'send' || isDue(sent);

/** The system has woken the application, which may have been closed over it. Ends when nothing is on its way any more. */
export const sendLeft = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(resumeSent(canGoOn));
  await untilState(({ sentReducer }) => !sentReducer.mine.some(isRunning));
  await dispatch(keepAwake());
};

/** What the network or a closed application has held up goes on as soon as it can, and the rest every now and then. */
export const followSent = (): void => {
  const follow = async (work: AppThunk<Promise<void>>): Promise<void> => {
    await attempt(tag, () => currentStore.dispatch(work));
  };
  const resume = () => follow(resumeSent(canGoOn));
  followers.add(
    reachability.subscribe(({ isConnected }) => void (isConnected && resume())),
    appStateManager.addAppStateListener(resume),
  );
  followers.repeat(() => void follow(goOn(isDue)), lookPauseMs);
};
