import { isRough, type PhonePosition } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOf } from '../../core/network/judgeReply';
import { clockGap, serviceNow } from '../../core/network/serviceClock';
import { hasLapsed } from '../../core/sent/conclude';
import { beginRequest } from '../../core/sent/sent';
import type { Fate, Outcome, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { dayjs, Time } from '../../core/utils/dayjs';
import { offsetAt } from '../../core/utils/instantOf';
import { within, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { clearTimer } from '../shared/endSOSTimer';
import { stopSOSTimerRun } from '../state/sosTimerReducer';
import type { EventTimer, RecentTimer } from '../types';
import { askToSignIn } from './askToSignIn';
import { getActiveTimers } from './getActiveTimers';
import { findAlertId, keepTimer, type TimerFacts } from './keepTimer';
import { showNextTimer } from './showNextTimer';
import { endOf, getTimeForTimer, isOver } from './timerTime';
import { updateVizeZiduvLocation } from './updateVizeZiduvLocation';

type KnownFate = Exclude<Fate, 'underWay'>;

const serviceTime = 'YYYY-MM-DDTHH:mm:ss';

/** The service hears of a newer position every few minutes: until then the last one will do, unless it is older. */
const oldestMs = Time.hour;

/** Read within the last minute, and not just the district: nobody has to look again. */
const isExact = (phone: PhonePosition): boolean => isRecent(phone.takenAt, Time.minute) && !isRough(phone);

/** The phone is followed while the timer's page is open: mostly nobody has to wait before they put it away. */
const findPosition = async (getState: () => RootState): Promise<PhonePosition | undefined> => {
  const { phone: known } = getState().geoLocationReducer;
  if (known && isExact(known)) return known;
  await within(LocationService.getPosition());
  const { phone } = getState().geoLocationReducer;
  return isRecent(phone?.takenAt, oldestMs) ? phone : undefined;
};

const describeStart = ({ hour, minute }: RecentTimer, alertId: string, position: PhonePosition) => {
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  // After a flight the script's own clock may still be that of the last zone: text and zone must come from one source.
  const write = (instant: number) => dayjs.utc(instant + offsetAt(instant, timeZone)).format(serviceTime);
  const start = serviceNow();
  return {
    SavedIncidentAlertId: alertId,
    TimeStampStart: write(start),
    TimeStampEnd: write(start + hour * Time.hour + minute * Time.minute),
    Latitude: position.latitude,
    Longitude: position.longitude,
    TimeZone: timeZone,
    EventTimerType: 1,
  };
};

/** When the answer to a start is lost, the list of the timers that run may still have it. */
const findStarted =
  (end: string, facts?: TimerFacts): AppThunk<Promise<Outcome<'startTimer'>>> =>
  async (dispatch) => {
    const running = await getActiveTimers();
    // The service may write the same moment in another form.
    const timer = running?.find((each) => endOf(each) === endOf({ ...each, timeStampEnd: end }));
    if (timer) await dispatch(keepTimer(timer, facts));
    else return running ? { fate: 'refused' } : { fate: 'unknown', next: 'ask' };
    return { fate: 'taken' };
  };

export const startTimerWork: SentWork<'startTimer'> = {
  send:
    ({ id, content }) =>
    async (dispatch, getState) => {
      const isSameSession = authorizationManager.watchSession();
      // Another try must not start a second one.
      const before = content.end ? await dispatch(findStarted(content.end)) : undefined;
      if (before && before.fate !== 'refused') return before;
      const locating = findPosition(getState);
      const alertId = await findAlertId();
      if (!alertId) return { fate: 'refused' };
      const position = await locating;
      if (!position) return { fate: 'refused', reason: localeStrings.locationNotDetectedText };
      const request = describeStart(content, alertId, position);
      await dispatch(beginRequest<'startTimer'>(id, { content: { ...content, end: request.TimeStampEnd } }));
      const facts: TimerFacts = { notificationUUID: alertId, place: { ...position, isTold: true } };
      const reply = await VizeZiduvApiService.startTimer(request);
      const timer = dataOf(reply)?.timer;
      if (timer) {
        await dispatch(keepTimer(timer, facts));
        if (!isExact(position)) void attempt('SOS TIMER', updateVizeZiduvLocation);
        return { fate: 'taken' };
      }
      const reason = await dispatch(askToSignIn(reply, isSameSession));
      const found = await dispatch(findStarted(request.TimeStampEnd, facts));
      if (found.fate === 'taken') return found;
      // There is none for another try to look for.
      if (reply.fate === 'refused')
        return { fate: 'refused', reason, content: { ...content, end: undefined } };
      // The service may still be at work on it: nobody may believe that no timer runs, which then calls for help.
      const isSettled = reply.fate === 'unknown' && (reply.isOver ?? reply.hasStayed);
      return isSettled ? found : { fate: 'unknown', next: 'ask' };
    },
  ask: ({ content }) => findStarted(String(content.end)),
};

/** Another phone, or a try whose answer was lost, may have stopped it. Near its end, one that is gone has raised its alert. */
const findStopped = async (timer: EventTimer, otherwise: KnownFate): Promise<KnownFate> => {
  const running = await getActiveTimers();
  if (!running || getTimeForTimer(timer) < clockGap) return otherwise;
  return running.some(({ eventTimerId }) => eventTimerId === timer.eventTimerId) ? 'refused' : 'taken';
};

type StopResult = Pick<Outcome, 'next' | 'reason'> & { fate: KnownFate };

const stopOnService =
  (timer: EventTimer): AppThunk<Promise<StopResult>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    const reply = await VizeZiduvApiService.stopTimer(timer.eventTimerId);
    if (reply.fate === 'taken') return { fate: reply.fate };
    const reason = await dispatch(askToSignIn(reply, isSameSession));
    const fate = await findStopped(timer, reply.fate);
    // Whoever is safe has said so: a service that was busy or broken is asked again.
    const canFollow = fate === 'unknown' || (!reason && !(reply.fate === 'refused' && reply.isFinal));
    return { fate, reason, next: canFollow ? 'ask' : undefined };
  };

/** One that couldn't be stopped goes on being shown, since the service will raise its alert. */
const takeFate =
  (timer: EventTimer, { fate, reason, next }: StopResult): AppThunk<Promise<Outcome<'stopTimer'>>> =>
  async (dispatch, getState) => {
    if (fate !== 'taken')
      return isOver(timer)
        ? { fate, isFinal: true, reason: localeStrings.riAnswerTitle }
        : { fate, reason, next };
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
    ({ id, content: timer }) =>
    async (dispatch) => {
      await dispatch(beginRequest<'stopTimer'>(id));
      const stopping = withTimeout(dispatch(stopOnService(timer)), getTimeForTimer(timer) + graceMs);
      return dispatch(
        takeFate(timer, await stopping.catch(() => ({ fate: 'unknown', next: 'ask' }) as const)),
      );
    },
  /** It does no harm twice. */
  ask: (sent) => async (dispatch) => {
    const fate = await findStopped(sent.content, 'unknown');
    const isOpen = fate !== 'taken' && !hasLapsed(sent);
    return dispatch(isOpen ? stopTimerWork.send(sent) : takeFate(sent.content, { fate }));
  },
};
