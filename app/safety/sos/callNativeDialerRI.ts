import type { Sending } from '../../components/dialogs/tellNotSent';
import type { AppThunk } from '../../core/store/types';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { senRIResponse } from '../../risk-intelligence/shared/senRIResponse';
import { sendSOSNotification, setSOSsentStatus } from '../state/sosReducer';
import { cancelTimer } from '../timer/sosTimerService';

const needsHelp = 2;

/** Declares a panic, tells the emergency contacts, and calls the organisation's number for it. */
export const callNativeDialerRI =
  (panicNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const takeOutcome = (outcome: Sending['outcome']) => {
      // Whoever wasn't heard can press again, and their timer goes on.
      if (outcome !== 'sent') return dispatch(setSOSsentStatus(false));
      dispatch(sendSOSNotification(false));
      const { sosTimerReducer } = getState();
      return sosTimerReducer.isRun && dispatch(cancelTimer(sosTimerReducer));
    };
    if (!getState().sosReducer.isSOSTaken) {
      dispatch(setSOSsentStatus(true));
      await dispatch(senRIResponse(needsHelp, takeOutcome));
    }
    GotoDialer(panicNumber);
  };
