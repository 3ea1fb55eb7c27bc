import { authorizationManager } from '../network/authorizationManager';
import { currentStore } from '../store/currentStore';
import type { AppThunk } from '../store/types';
import { createTurns } from '../utils/createTurns';
import { setLoad } from './knownReducer';
import { onSecondChance } from './secondChance';
import type { LoadName } from './types';

/** Asks a service and puts its answer into the area's slice. Returns whether there was one. */
type Ask = () => Promise<boolean>;

const newest = new Map<LoadName, { ask: Ask; begin: ReturnType<typeof createTurns> }>();

/**
 * The only way in for what several places read: `dispatch(learn('communityAlerts', () => …))`. What it has failed to learn
 * is asked again with the network and when the person returns.
 */
export const learn =
  (name: LoadName, ask: Ask): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { begin } = newest.get(name) ?? { begin: createTurns() };
    newest.set(name, { ask, begin });
    const [isNewest, isSameSession] = [begin(), authorizationManager.watchSession()];
    dispatch(setLoad(name, 'running'));
    const hasAnswered = await ask().catch(() => false);
    if (isNewest() && isSameSession()) dispatch(setLoad(name, hasAnswered ? 'done' : 'failed'));
    return hasAnswered;
  };

/** Tries again what has failed. */
const learnAgain = (): void => {
  const { knownReducer } = currentStore.getState();
  for (const [name, { ask }] of newest)
    if (knownReducer[name]?.load === 'failed') void currentStore.dispatch(learn(name, ask));
};

export const followKnown = (): void => void onSecondChance(learnAgain);
