import { navigation } from '../../core/navigation/navigation';
import { authorizationManager } from '../../core/network/authorizationManager';
import { hideToolbar } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { LoginApiService } from '../api/LoginApiService';
import { problemOf } from '../api/problemOf';

let isPending = false;

/**
 * Whoever signs out a refused person sets the mark, and has it looked at in the same step: that leads to the sign-in. Screens that
 * are classes look at it, too, with each update.
 */
export const sessionExpiration = {
  setSessionExpiration: (isExpired = true): void => {
    isPending = isExpired;
  },
  checkForExpireSession: async (): Promise<void> => {
    if (!isPending) return;
    isPending = false;
    currentStore.dispatch(hideToolbar());
    navigation.resetRootToLogin(undefined, { sessionExpired: true });
  },
};

/** Whether the portal's sign-in still holds. Only a refusal ends it: without a network nobody is signed out. */
export const isValidToken = async (): Promise<boolean> =>
  problemOf(await LoginApiService.loginWeb(authorizationManager.jwtToken)) !== 'refused';
