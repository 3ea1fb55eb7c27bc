import { useEffect, useRef } from 'react';

import { loadPermissions } from '../../store/loadPermissions';
import { useAppDispatch } from '../../store/useAppDispatch';
import { useAppSelector } from '../../store/useAppSelector';

/**
 * Loads what a sender may open, when the menu is opened and nothing is known yet. One load runs at a time;
 * after a failure the next opening tries again. Answers the load, for a change of sides.
 */
export const useSidebarPermissions = (isNeeded: boolean): (() => Promise<void>) => {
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
