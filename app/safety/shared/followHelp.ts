import { appStateManager } from '../../core/lifecycle/appStateManager';
import { followers } from '../../core/lifecycle/followers';
import { isRecent, LocationService } from '../../core/location/LocationService';
import type { Sent } from '../../core/sent/types';
import { currentStore } from '../../core/store/currentStore';
import type { RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { applicationState } from '../../platform/device/applicationState';
import { stayAwake } from '../../platform/location/stayAwake';
import { isOver } from '../timer/timerTime';
import { isCall } from '../types';

const tag = 'STAY AWAKE';

const justNowMs = 10 * Time.minute;

/** Still to go out or to follow; or the organisation has had it for some minutes. Then help knows where to look. */
const isWanted = ({ panicAlertsRIReducer: { isPanic } }: RootState, sent: Sent): boolean => {
  const { kind, fate, next, isReplaced, sentAt } = sent;
  const isEnded = isReplaced || (kind === 'panic' && fate === 'taken' && !isPanic);
  const isFresh = fate !== 'refused' && isRecent(sentAt, justNowMs);
  // The place of a panic goes out on its own, until it is exact.
  if (kind === 'panicPlace') return next !== undefined;
  return isCall(sent) && !isEnded && (next !== undefined || isFresh);
};

/** A timer can run for hours, and the service hears of the place every few minutes. Who calls for help is looked for now. */
const intervals = { call: 10 * Time.second, timer: Time.minute };
type Purpose = keyof typeof intervals;

const findPurpose = (state: RootState): Purpose | undefined => {
  if (state.sentReducer.mine.some((sent) => isWanted(state, sent))) return 'call';
  const timer = state.sosTimerReducer;
  // In a pocket no screen notices its end: it goes on being shown until somebody looks.
  return timer.isRun && !isOver(timer) ? 'timer' : undefined;
};

/** What it stays awake for now; undefined before the first look. */
let current: Purpose | false | undefined;

/** The last wish counts, however long the phone takes. */
const lock = createLock();

const change = (purpose: Purpose | false): Promise<boolean> => {
  current = purpose;
  const begin = (wanted: Purpose) => {
    const title = wanted === 'call' ? localeStrings.sosSliderText : localeStrings.SOSTimer;
    const notice = { title, body: localeStrings.locationWhenClosedText, intervalMs: intervals[wanted] };
    return stayAwake.start(notice, LocationService.hearPositions);
  };
  return lock.run(() => attempt(tag, () => (purpose ? begin(purpose) : stayAwake.stop())));
};

/** Only an application in front can begin. */
const look = (): void => {
  const purpose = findPurpose(currentStore.getState()) ?? false;
  const isPossible = !purpose || applicationState.current() !== 'background';
  if (purpose !== current && isPossible) void change(purpose);
};

const lookSafely = (): void => void attempt(tag, look);

const lookAgain = (): void => {
  // The person may have allowed the location meanwhile.
  if (current) current = undefined;
  lookSafely();
};

/**
 * While somebody calls for help, or an SOS timer runs, the phone goes on sending where they are, whatever is in front. Where it
 * can't, all else holds.
 */
export const followHelp = (): void => {
  current = undefined;
  lookSafely();
  followers.add(currentStore.subscribe(lookSafely), appStateManager.addAppStateListener(lookAgain));
  followers.repeat(lookSafely, 30 * Time.second);
};
