import { hasOrganisationGot } from '../../core/sent/conclude';
import type { AppThunk, RootState } from '../../core/store/types';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { findCall } from '../sos/readSOS';
import { untilOut } from '../sos/untilOut';
import { needsHelp, senRIResponse } from './senRIResponse';

/** The panic that this phone has declared, unless it was ended since then, maybe on another phone. */
const isCalling = (state: RootState): boolean => {
  const call = findCall(state, 'panic');
  return !!call && (state.panicAlertsRIReducer.isPanic === true || !hasOrganisationGot(call));
};

/** Declares a panic, tells the emergency contacts, and calls the organisation's number for it, when that is on its way. */
export const callNativeDialerRI =
  (panicNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isCalling(getState())) void dispatch(senRIResponse(needsHelp));
    await untilOut('panic');
    GotoDialer(panicNumber);
  };
