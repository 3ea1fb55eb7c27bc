import { useEffect } from 'react';

import { appStateManager } from '../../core/lifecycle/appStateManager';
import { isSender } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { restoreSOSTimer, showStoredTimer } from './sosTimerService';
import { timerNotice } from './timerNotice';

/**
 * Draws nothing. It brings the running timer back after a restart, and follows what becomes of it elsewhere: with each
 * return to the application, with the network, and with a new sign-in on the console, whose identity the service wants.
 */
export const TimerKeeper = () => {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected);
  const hasConsole = useAppSelector(isSender);
  useEffect(() => {
    const restore = async () => {
      await attempt('SOS TIMER', () => dispatch(restoreSOSTimer()));
    };
    const comeBack = () => {
      void timerNotice.hide();
      return restore();
    };
    void attempt('SOS TIMER', () => dispatch(showStoredTimer())).then(restore);
    appStateManager.addAppStateListener(comeBack);
    return () => appStateManager.removeAppStateListener(comeBack);
  }, [dispatch, isConnected, hasConsole]);
  return null;
};
