import { useEffect, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import { session } from '../../core/session/session';
import { loadPermissions } from '../../core/store/loadPermissions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';

/**
 * The side whose menu shows. People who signed in as senders can switch it; that counts only once an entry is pressed,
 * and is forgotten when the stored side changes.
 */
export const useDrawerMode = () => {
  const { loginType, userType } = useAppSelector((state) => state.loginReducer);
  const [flip, setFlip] = useState({ from: userType, to: userType });
  const pendingMode = flip.from === userType ? flip.to : userType;
  const setPendingMode = (mode: string) => setFlip({ from: userType, to: mode });
  return {
    loginType,
    pendingMode,
    setPendingMode,
    isSenderMode: loginType === Constants.INITIATOR && pendingMode === Constants.INITIATOR,
    dropFlip: () => setPendingMode(userType),
  };
};

export type DrawerMode = ReturnType<typeof useDrawerMode>;

/** Asks what a sender may open, when their menu shows and nobody has said so yet. */
const useSidebarPermissions = (isNeeded: boolean): void => {
  const dispatch = useAppDispatch();
  const isAsked = useAppSelector(({ knownReducer }) => knownReducer.senderMenu !== undefined);
  useEffect(() => {
    if (isNeeded && !isAsked) void dispatch(loadPermissions());
  }, [dispatch, isNeeded, isAsked]);
};

/** Returns the operation that keeps the shown side as the person's choice. */
export const useDrawerCommit = ({ isSenderMode }: DrawerMode, isVisible: boolean) => {
  const dispatch = useAppDispatch();
  useSidebarPermissions(isVisible && isSenderMode);
  return () => {
    const side = isSenderMode ? 'console' : 'home';
    session
      .change((now) => (now.who === 'sender' ? { ...now, side } : now))
      // The next change of sides shows what holds by then.
      .then(() => (isSenderMode ? undefined : dispatch(loadPermissions())))
      .catch(() => log('DRAWER', 'the chosen side could not be kept'));
  };
};
