import { navigation } from '../../core/navigation/navigation';
import { hideToolbar } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';

let isPending = false;

/** A refused request marks the session as expired; the next update of a screen leads to the sign-in. */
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
