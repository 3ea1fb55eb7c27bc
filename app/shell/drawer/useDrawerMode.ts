import { useEffect, useState } from 'react';

import { session } from '../../core/session/session';
import { isAtConsole, isSender } from '../../core/session/sessionReducer';
import { loadPermissions } from '../../core/store/loadPermissions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';

/**
 * The side whose menu shows. People who signed in as senders can switch it; that counts only once an entry is pressed,
 * and is forgotten when the stored side changes.
 */
export const useDrawerMode = () => {
  const isStored = useAppSelector(isAtConsole);
  const [flip, setFlip] = useState({ from: isStored, to: isStored });
  const setSenderMode = (isOn: boolean) => setFlip({ from: isStored, to: isOn });
  return {
    canSwitch: useAppSelector(isSender),
    isSenderMode: flip.from === isStored ? flip.to : isStored,
    setSenderMode,
    dropFlip: () => setSenderMode(isStored),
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
