import { reachability } from '../../platform/device/reachability';
import { appStateManager } from '../lifecycle/appStateManager';
import { followers } from '../lifecycle/followers';
import { connectionManager } from '../network/connectionManager';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import type { AppThunk } from '../store/types';
import { untilState } from '../store/untilState';
import { attempt } from '../utils/attempt';
import { Time } from '../utils/dayjs';
import { hasLapsed } from './conclude';
import { keepAwake } from './keepSent';
import { isRunning, lastStepAt, take } from './sent';
import type { Sent } from './types';

/** Takes the next step with everything of the person that is meant, and that no step runs for. */
const goOn =
  (isMeant: (sent: Sent) => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const left = getState().sentReducer.mine.filter((sent) => !isRunning(sent) && isMeant(sent));
    await Promise.all(left.map((sent) => sent.next && dispatch(take(sent.next, sent))));
  };

/** Goes on with what the person has sent, or with some of it. */
export const resumeSent =
  (isMeant: (sent: Sent) => boolean = () => true): AppThunk<Promise<void>> =>
  (dispatch) => {
    // The words "Not sent, 10 minutes ago" have grown old, too.
    dispatch(ports.tellFates());
    return dispatch(goOn(isMeant));
  };

const shortestPauseMs = 5 * Time.second;

/**
 * Each pause is longer than the last, also when the clock was set back meanwhile. Without a network only what is over is
 * due: the person hears of it.
 */
const isDue = (sent: Sent): boolean => {
  const longestMs = sent.isUrgent ? Time.minute : 15 * Time.minute;
  const pauseMs = Math.min(shortestPauseMs * 3 ** (sent.tries - 1), longestMs);
  const isTime = Math.abs(Date.now() - lastStepAt(sent)) >= pauseMs;
  return hasLapsed(sent) || (isTime && connectionManager.isNetworkConnected);
};

/** A network that comes and goes must not send ten alarms where one may have arrived. */
const canGoOn = (sent: Sent): boolean => sent.next === 'send' || isDue(sent);

/** The system has woken the application, which it may have closed over something. Ends when no step runs any more. */
export const sendLeft = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(resumeSent(canGoOn));
  await untilState(({ sentReducer }) => !sentReducer.mine.some(isRunning));
  await dispatch(keepAwake());
};

/** What the network or a closed application has held up goes on as soon as it can, and the rest every now and then. */
export const followSent = (): void => {
  const follow = (work: AppThunk<Promise<void>>) => attempt('SENT', () => currentStore.dispatch(work));
  const resume = async (): Promise<void> => void (await follow(resumeSent(canGoOn)));
  followers.add(
    reachability.subscribe(({ isConnected }) => void (isConnected && resume())),
    appStateManager.addAppStateListener(resume),
  );
  followers.repeat(() => void follow(goOn(isDue)), Time.second);
};
