import { appStateManager } from '../lifecycle/appStateManager';
import { followers } from '../lifecycle/followers';
import { authorizationManager } from '../network/authorizationManager';
import { currentStore } from '../store/currentStore';
import type { AppThunk } from '../store/types';
import { createTurns } from '../utils/createTurns';
import { Time } from '../utils/dayjs';
import { setLoad } from './knownReducer';
import { isOld, onSecondChance } from './onSecondChance';
import type { LoadName, LoadState } from './types';

/**
 * Asks a service and puts its answer into the area's slice, unless a newer question has been asked. Returns whether there
 * was one.
 */
type Ask = (isNewest: () => boolean) => Promise<boolean>;

interface Question {
  ask: Ask;
  askedAt: number;
  begin: ReturnType<typeof createTurns>;
  /** Its answer may still come. */
  isOpen: () => boolean;
}

const newest = new Map<LoadName, Question>();

/** Nobody looks at a spinner for longer. What comes later counts all the same. */
export const patienceMs = 20 * Time.second;

/**
 * The only way in for what several places read: `dispatch(learn('communityAlerts', () => …))`. What it has failed to learn
 * is asked again with the network and when the person returns, and then everything else, too, that is older than a minute.
 */
export const learn =
  (name: LoadName, ask: Ask): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { begin } = newest.get(name) ?? { begin: createTurns() };
    const [isLast, isSameSession] = [begin(), authorizationManager.watchSession()];
    let hasEnded = false;
    newest.set(name, { ask, askedAt: Date.now(), begin, isOpen: () => !hasEnded && isSameSession() });
    const isNewest = () => isLast() && isSameSession();
    const tell = (load: LoadState): void => void (isNewest() && dispatch(setLoad(name, load)));
    tell('running');
    const impatience = setTimeout(() => tell('failed'), patienceMs);
    const hasAnswered = await ask(isNewest).catch(() => false);
    hasEnded = true;
    clearTimeout(impatience);
    tell(hasAnswered ? 'done' : 'failed');
    return hasAnswered;
  };

/** Tries again what has failed. */
export const learnAgain = (): void => {
  const { knownReducer } = currentStore.getState();
  for (const [name, { ask }] of newest)
    if (knownReducer[name]?.load === 'failed') void currentStore.dispatch(learn(name, ask));
};

/**
 * Whether it has to be asked for: nobody has answered, or that was more than a minute ago. On a slow network the answer may
 * still come; another question would drop it, and the next one that answer.
 */
export const isDue = (name: LoadName): boolean => {
  const question = newest.get(name);
  const load = currentStore.getState().knownReducer[name]?.load ?? 'failed';
  return !question?.isOpen() && (load === 'failed' || isOld(question?.askedAt ?? 0));
};

/** The settings come with their account, and the timers are asked for with each return, however soon. */
const comeByThemselves: ReadonlySet<LoadName> = new Set(['riskSettings', 'timers']);

/** The person returns: what was learned before may have changed since. */
const renew = (): void => {
  const { knownReducer } = currentStore.getState();
  for (const [name, { ask, askedAt }] of newest)
    if (knownReducer[name] && !comeByThemselves.has(name) && isOld(askedAt))
      void currentStore.dispatch(learn(name, ask));
};

export const followKnown = (): void => {
  followers.add(onSecondChance(learnAgain), appStateManager.addAppStateListener(renew));
  // A service may be silent for a moment only, and the person stay where they are.
  followers.repeat(learnAgain, Time.minute);
};
