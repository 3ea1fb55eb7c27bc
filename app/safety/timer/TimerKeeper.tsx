import { useEffect } from 'react';

import { appStateManager } from '../../core/lifecycle/appStateManager';
import { isSender } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { restoreSOSTimer, showStoredTimer } from './sosTimerService';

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
    void attempt('SOS TIMER', () => dispatch(showStoredTimer())).then(restore);
    appStateManager.addAppStateListener(restore);
    return () => appStateManager.removeAppStateListener(restore);
  }, [dispatch, isConnected, hasConsole]);
  return null;
};
