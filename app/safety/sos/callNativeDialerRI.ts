import { untilOut } from '../../core/sent/callsForHelp';
import type { AppThunk } from '../../core/store/types';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { needsHelp, senRIResponse } from '../../risk-intelligence/shared/senRIResponse';
import { findCall } from './readSOS';

/** Declares a panic, tells the emergency contacts, and calls the organisation's number for it, when that is on its way. */
export const callNativeDialerRI =
  (panicNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!findCall(getState(), 'panic')) void dispatch(senRIResponse(needsHelp));
    await untilOut('panic');
    GotoDialer(panicNumber);
  };
