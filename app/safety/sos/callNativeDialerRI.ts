import type { AppThunk } from '../../core/store/types';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { needsHelp, senRIResponse } from '../../risk-intelligence/shared/senRIResponse';
import { findCall } from './readSOS';

/** Declares a panic, tells the emergency contacts, and calls the organisation's number for it. */
export const callNativeDialerRI =
  (panicNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!findCall(getState(), 'panic')) await dispatch(senRIResponse(needsHelp));
    GotoDialer(panicNumber);
  };
