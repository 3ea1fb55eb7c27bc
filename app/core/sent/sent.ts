import { authorizationManager } from '../network/authorizationManager';
import type { AppThunk, RootState } from '../store/types';
import { Time } from '../utils/dayjs';
import { logFault } from '../utils/log';
import { conclude, hasLapsed, leaveOff, mayHaveArrived } from './conclude';
import { type Change, change, noteSent } from './keepSent';
import type { Next, Outcome, Sent, SentContent, SentKind, SentKinds, SentWork } from './types';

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

/** The last step of each thing that was sent, by its id. */
const steps = new Map<string, Step>();

/** Returns the test whether no other step has begun since. */
const begin = ({ id }: Sent): (() => boolean) => {
  const step = { at: Date.now(), session: authorizationManager.sessionNumber };
  steps.set(id, step);
  return () => steps.get(id) === step;
};

/** A step of it runs at this moment. */
export const isRunning = ({ id }: Sent): boolean =>
  steps.get(id)?.session === authorizationManager.sessionNumber;

/** When its last step began or ended; 0 before the first one of this run. */
export const lastStepAt = ({ id }: Sent): number => steps.get(id)?.at ?? 0;

const findStep = async <Kind extends SentKind>(step: Next, { kind, isReplaced }: Sent<Kind>) => {
  const work = (await kinds[kind]?.()) as SentWork<Kind> | undefined;
  if (!work) throw new Error(`Nothing sends "${String(kind)}"`);
  if (isReplaced) return work.watch;
  return step === 'ask' ? (work.ask ?? work.send) : work[step];
};

/** A request that was cut off mostly arrives in this time, or never. Until then, that it isn't there says nothing. */
const usualWayMs = Time.minute;

const runStep =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const run = await findStep(step, sent);
    const outcome: Outcome = run ? await dispatch(run(sent)) : { fate: 'unknown' };
    const isMissing = step === 'ask' && outcome.fate === 'refused' && !outcome.next && !outcome.isFinal;
    // When the phone looks no more, what it has seen last holds: "It may have arrived" would stand there for ever.
    const mayArrive = isMissing && !hasLapsed(sent) && Date.now() - (sent.leftAt ?? sent.sentAt) < usualWayMs;
    return mayArrive ? { ...outcome, fate: 'unknown', next: 'ask' } : outcome;
  };

const findById = ({ sentReducer }: RootState, id: string): Sent | undefined =>
  sentReducer.all.find((sent) => sent.id === id);

/** Writes down what has come of a step. Nothing when the person has given up what was sent, and it left the list. */
const keep =
  (step: Next, id: string, outcome: Outcome): AppThunk<Promise<Sent | undefined>> =>
  async (dispatch, getState) => {
    steps.set(id, { at: Date.now() });
    const before = findById(getState(), id);
    const known = before && conclude(before, step, outcome);
    if (known) await dispatch(noteSent(id, () => known));
    return known;
  };

/** Takes one step with something that was sent, and keeps what has come of it, unless another step has begun meanwhile. */
export const take =
  (step: Next, sent: Sent): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const isLast = begin(sent);
    const outcome = await dispatch(runStep(step, sent)).catch((error: unknown) => {
      logFault(`SENT: ${sent.kind} failed`, error);
      return leaveOff(findById(getState(), sent.id) ?? sent);
    });
    // When the session has ended over it, the next sign-in of the same person finds out.
    if (!isLast() || (outcome.fate === 'unknown' && !isSameSession())) return outcome;
    // The signed-out screens list what waits (`useUnfinished`): no dialog repeats it.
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
    // The phone may have slept between the press and its request.
    if (!sent || sent.isReplaced || hasLapsed(sent)) throw new Error('Nobody wants it any more');
    await dispatch(noteSent<Kind>(id, () => ({ ...known, next: 'ask', leftAt: Date.now() })));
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
      const mayArrive = sent.next === 'ask' || (sent.next === 'send' && mayHaveArrived(sent));
      return { ...sent, next: mayArrive ? 'ask' : undefined, isRead: true, isReplaced: true };
    });

/** Each press, the first one and TRY AGAIN. What goes out may have changed since the last time. */
export const sendAgain =
  (before: Sent, sentAt = Date.now()): AppThunk<Promise<Outcome['fate']>> =>
  async (dispatch) => {
    const parts = before.parts?.map((part) => (part.fate === 'taken' ? part : { ...part, next: 'send' }));
    const sent = {
      ...before,
      ...{ fate: 'underWay', next: 'send', sentAt, parts, tries: 0, unanswered: 0 },
      ...{ reason: undefined, isRead: undefined, isReplaced: undefined },
    } as Sent;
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
