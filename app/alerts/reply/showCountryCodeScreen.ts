import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk } from '../../core/store/types';
import { togglePhoneNumberModal } from '../shared/alertDetailReducer';
import { replyDelay } from './replyDelay';

const delayMs = 500;

/** Leaves the reply for the list of countries. Without a network that list can't be opened. */
export const showCountryCodeScreen = (): AppThunk => (dispatch, getState) => {
  if (replyDelay.isPending || !getState().networkReducer.isConnected) return;
  dispatch(togglePhoneNumberModal(false));
  replyDelay.run(delayMs, () => navigation.navigate(screenNames.AlertFollowUpCountryCode));
};
