import { useEffect, useRef, useState } from 'react';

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

/**
 * Loads what a sender may open, when the menu is opened and nothing is known yet. One load runs at a time;
 * after a failure the next opening tries again. Returns the load, for a change of sides.
 */
const useSidebarPermissions = (isNeeded: boolean): (() => Promise<void>) => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn === true);
  const isKnown = useAppSelector((state) => Object.keys(state.permissionsReducer.permissions).length > 0);
  const running = useRef<Promise<void>>(undefined);
  const load = async (): Promise<void> => {
    if (!isLoggedIn) return;
    running.current ??= dispatch(loadPermissions()).finally(() => {
      running.current = undefined;
    });
    await running.current;
  };
  const isWanted = isNeeded && !isKnown;
  const latestLoad = useRef(load);
  useEffect(() => {
    latestLoad.current = load;
  });
  useEffect(() => {
    if (isWanted) latestLoad.current().catch(() => undefined);
  }, [isWanted]);
  return load;
};

/** Returns the operation that keeps the shown side as the person's choice. */
export const useDrawerCommit = ({ isSenderMode }: DrawerMode, isVisible: boolean) => {
  const loadSidebar = useSidebarPermissions(isVisible && isSenderMode);
  return () => {
    const side = isSenderMode ? 'console' : 'home';
    session
      .change((now) => (now.who === 'sender' ? { ...now, side } : now))
      .then(() => (isSenderMode ? undefined : loadSidebar()))
      .catch(() => log('DRAWER', 'the chosen side could not be kept'));
  };
};
