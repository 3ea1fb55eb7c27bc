import type { PhonePosition } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOf, outcomeOf } from '../../core/network/judgeReply';
import { noteSent } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentWork } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { followZone } from '../../core/utils/clock';
import { dayjs, Time } from '../../core/utils/dayjs';
import { within, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { clearTimer } from '../shared/endSOSTimer';
import { stopSOSTimerRun } from '../state/sosTimerReducer';
import type { EventTimer, RecentTimer } from '../types';
import { getActiveTimers } from './getActiveTimers';
import { findAlertId, keepTimer } from './keepTimer';
import { showNextTimer } from './showNextTimer';
import { clockGap, getTimeForTimer, isOver } from './timerTime';

type KnownFate = Exclude<Fate, 'underWay'>;

const serviceTime = 'YYYY-MM-DDTHH:mm:ss';

/** The service hears of a newer position every few minutes: until then the last one will do, unless it is older. */
const oldestMs = Time.hour;

const findPosition = (): AppThunk<Promise<PhonePosition | undefined>> => async (_dispatch, getState) => {
  await within(LocationService.getPosition());
  const { phone } = getState().geoLocationReducer;
  return isRecent(phone?.takenAt, oldestMs) ? phone : undefined;
};

const describeStart = ({ hour, minute }: RecentTimer, alertId: string, position: PhonePosition) => {
  // Clock and zone go out together.
  followZone();
  const start = dayjs();
  return {
    SavedIncidentAlertId: alertId,
    TimeStampStart: start.format(serviceTime),
    TimeStampEnd: start.add(hour, 'hour').add(minute, 'minute').format(serviceTime),
    Latitude: position.latitude,
    Longitude: position.longitude,
    TimeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    EventTimerType: 1,
  };
};

/** When the answer to a start is lost, the list of the timers that run may still have it. */
const findStarted =
  (end: string, alertId?: string): AppThunk<Promise<Outcome<'startTimer'>>> =>
  async (dispatch) => {
    const running = await getActiveTimers();
    const timer = running?.find(({ timeStampEnd }) => timeStampEnd === end);
    if (timer) await dispatch(keepTimer(timer, alertId));
    else return running ? { fate: 'refused' } : { fate: 'unknown', isOwed: true };
    return { fate: 'taken' };
  };

/** A request that was cut off may still arrive for so long. */
const longestWayMs = Time.minute;

/** What the service hasn't done yet, it may do in a moment: only after a while that means that nothing has arrived. */
const judgeLater = <Kind extends 'startTimer' | 'stopTimer'>(
  { sentAt }: Sent<Kind>,
  found: Outcome<Kind>,
): Outcome<Kind> =>
  found.fate === 'refused' && !found.isFinal && isRecent(sentAt, longestWayMs)
    ? { fate: 'unknown', isOwed: true }
    : found;

export const startTimerWork: SentWork<'startTimer'> = {
  send:
    ({ id, content }) =>
    async (dispatch) => {
      // Another try must not start a second one.
      const before = content.end ? await dispatch(findStarted(content.end)) : undefined;
      if (before && before.fate !== 'refused') return before;
      const locating = dispatch(findPosition());
      const alertId = await findAlertId();
      if (!alertId) return { fate: 'refused' };
      const position = await locating;
      if (!position) return { fate: 'refused', reason: localeStrings.locationNotDetectedText };
      const request = describeStart(content, alertId, position);
      const told = { ...content, end: request.TimeStampEnd };
      await dispatch(noteSent<'startTimer'>(id, { content: told }));
      const reply = await VizeZiduvApiService.startTimer(request);
      const timer = dataOf(reply)?.timer;
      if (timer) {
        await dispatch(keepTimer(timer, alertId));
        return { fate: 'taken' };
      }
      const found = await dispatch(findStarted(request.TimeStampEnd, alertId));
      return reply.fate === 'refused' && found.fate !== 'taken' ? outcomeOf(reply) : found;
    },
  // Before its end was known, nothing had gone out.
  goOn: (sent) => async (dispatch) => {
    const { end } = sent.content;
    return end ? judgeLater(sent, await dispatch(findStarted(end))) : { fate: 'refused' };
  },
};

/** Another phone, or a try whose answer was lost, may have stopped it. Near its end, one that is gone has raised its alert. */
const findStopped = async (timer: EventTimer, otherwise: KnownFate): Promise<KnownFate> => {
  const running = await getActiveTimers();
  if (!running || getTimeForTimer(timer) < clockGap) return otherwise;
  return running.some(({ eventTimerId }) => eventTimerId === timer.eventTimerId) ? 'refused' : 'taken';
};

interface StopResult {
  fate: KnownFate;
  reason?: string;
}

const stopOnService = async (timer: EventTimer): Promise<StopResult> => {
  const isSameSession = authorizationManager.watchSession();
  const reply = await VizeZiduvApiService.stopTimer(timer.eventTimerId);
  if (reply.fate === 'taken') return { fate: reply.fate };
  const isSignedOut = reply.fate === 'refused' && reply.reason === 'signedOut';
  // This service ends no session. The mobile service does, if it is over, and then the person is asked to sign in.
  if (isSignedOut) await VizeZiduvApiService.getNotificationUUID();
  const reason = isSignedOut && isSameSession() ? localeStrings.timeoutMessage : undefined;
  return { fate: await findStopped(timer, reply.fate), reason };
};

/** One that couldn't be stopped goes on being shown, since the service will raise its alert. */
const takeFate =
  (timer: EventTimer, { fate, reason }: StopResult): AppThunk<Promise<Outcome<'stopTimer'>>> =>
  async (dispatch, getState) => {
    if (fate !== 'taken')
      return isOver(timer)
        ? { fate, isFinal: true, reason: localeStrings.riAnswerTitle }
        : { fate, reason, isOwed: fate === 'unknown' };
    const { isRun, eventTimerId } = getState().sosTimerReducer;
    // Another one was started meanwhile.
    if (isRun && eventTimerId !== timer.eventTimerId) return { fate };
    dispatch(stopSOSTimerRun());
    await clearTimer();
    void dispatch(showNextTimer(timer));
    return { fate };
  };

/** An answer that is on its way at the end of a timer still counts. */
const graceMs = 1000;

export const stopTimerWork: SentWork<'stopTimer'> = {
  send:
    ({ content: timer }) =>
    async (dispatch) => {
      const stopping = withTimeout(stopOnService(timer), getTimeForTimer(timer) + graceMs);
      return dispatch(takeFate(timer, await stopping.catch(() => ({ fate: 'unknown' as const }))));
    },
  goOn: (sent) => async (dispatch) => {
    const fate = await findStopped(sent.content, 'unknown');
    return judgeLater(sent, await dispatch(takeFate(sent.content, { fate })));
  },
};
