import { useEffect, useRef, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { clockGap } from '../../core/network/serviceClock';
import { hasOrganisationGot } from '../../core/sent/conclude';
import type { Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { fullCircle } from '../sos/CountdownCircle';
import { EmergencyNumbers } from '../sos/EmergencyNumbers';
import { callForHelp } from '../sos/sendSOS';
import { SOSModal } from '../sos/SOSModal';
import { beginCall, loadSOS } from '../sos/sosService';
import {
  disableVizeZiduvWarning,
  enableVizeZiduvWarning,
  hideVizeZiduv,
  showVizeZiduv,
} from '../state/sosReducer';
import { isCall } from '../types';
import { showNotificationSOSTimer } from './keepTimer';
import { cancelTimer, finishTimer, restoreSOSTimer } from './sosTimerService';
import { getTimeForTimer } from './timerTime';
import { useTimeLeft } from './useTimeLeft';

const warningMs = Constants.SHOW_VIZE_ZIDUV_MODAL_TIMEOUT * Time.second;

const isArrivedCall = (sent: Sent): boolean => isCall(sent) && hasOrganisationGot(sent);

/** So long before a timer's end, an answer about it still comes in time. */
const lastLookMs = longestAnswerMs + clockGap;

/** It may have been stopped on another phone: nobody should be told of an alert that nobody raises. */
const useLastLook = (): void => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const timeLeft = useTimeLeft(timer);
  const isDue = timeLeft <= lastLookMs && timer.isRun;
  useEffect(() => {
    if (isDue) void attempt('SOS TIMER', () => dispatch(restoreSOSTimer()));
  }, [dispatch, isDue, timer.eventTimerId]);
};

/** Opens the warning once for each timer, when its last seconds begin. */
const useTrigger = (): void => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const warned = useRef('');
  const timeLeft = useTimeLeft(timer);
  const isDue = timer.isRun && timeLeft > 0 && timeLeft <= warningMs;
  useEffect(() => {
    if (!isDue || warned.current === timer.eventTimerId) return;
    warned.current = timer.eventTimerId;
    dispatch(beginCall());
    dispatch(enableVizeZiduvWarning());
    dispatch(showVizeZiduv());
    // The timer may have been started hours ago, somewhere else.
    void dispatch(loadSOS());
  }, [dispatch, isDue, timer.eventTimerId]);
};

/** The end is told here and not by the timer's bar: in a panic another one stands in its place. */
const useEnd = (): void => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const hasEnded = useTimeLeft(timer) < Time.second;
  useEffect(() => {
    if (hasEnded && timer.isRun) void dispatch(finishTimer(timer));
  }, [dispatch, hasEnded, timer]);
};

/** The reminder speaks the person's language, also when they have changed it since. */
const useReminder = (): void => {
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const language = useAppSelector((state) => state.languageCodeReducer.selectedLanguage);
  useEffect(() => {
    if (timer.isRun) void attempt('SOS TIMER', () => showNotificationSOSTimer(timer));
  }, [timer, language]);
};

/** A call for help that arrives while a timer runs does its work. */
const useStopByCall = (): void => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const calledAt = useAppSelector(({ sentReducer }) => sentReducer.mine.findLast(isArrivedCall)?.sentAt ?? 0);
  const last = useRef(calledAt);
  useEffect(() => {
    if (calledAt <= last.current) return;
    last.current = calledAt;
    if (timer.isRun) void dispatch(cancelTimer(timer));
  }, [dispatch, timer, calledAt]);
};

const close = (): AppThunk => (dispatch) => {
  dispatch(hideVizeZiduv());
  dispatch(disableVizeZiduvWarning());
};

const Warning = () => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  // The dialog ends a second before the timer does. It may open late, or again after the country picker.
  const [seconds] = useState(() =>
    Math.min(Math.floor(getTimeForTimer(timer) / Time.second) - 1, fullCircle),
  );
  // It may also be stopped elsewhere.
  const hasTime = timer.isRun && seconds > 0;
  useEffect(() => {
    if (!hasTime) dispatch(close());
  }, [dispatch, hasTime]);
  const cancel = () => {
    dispatch(close());
    void dispatch(cancelTimer(timer));
  };
  const call = (number?: string) => {
    dispatch(close());
    return dispatch(callForHelp(number));
  };
  return (
    <SOSModal
      isVisible={hasTime}
      countdown={seconds}
      emergencyNumbers={<EmergencyNumbers onPress={call} />}
      // The service raises the alert: here nothing is left to do.
      onVizeZiduvComplete={() => dispatch(close())}
      onCancel={cancel}
    />
  );
};

/** Asks in the last seconds of a timer whether the person is safe. */
export const VizeZiduv = () => {
  const isVisible = useAppSelector((state) => state.sosReducer.isVizeZiduvModalVisible);
  useLastLook();
  useTrigger();
  useReminder();
  useStopByCall();
  useEnd();
  return isVisible ? <Warning /> : null;
};
