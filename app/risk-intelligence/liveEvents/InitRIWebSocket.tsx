import { useEffect, useRef } from 'react';

import { useIsOffline } from '../../components/screen/OfflineBanner';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { openStream } from './openStream';
import { addressOf } from './streams';

const readAddress = ({ profileRIReducer, filtersRIReducer }: RootState): string => {
  const { accountId, defaultFilter } = profileRIReducer;
  return addressOf('events', { accountId, filterId: filtersRIReducer.currentFilter.id ?? defaultFilter?.id });
};

/** Draws nothing: as long as it is there, the events of the person's account stay up to date. */
export const InitRIWebSocket = () => {
  const dispatch = useAppDispatch();
  const address = useAppSelector(readAddress);
  const screen = useCurrentRouteName();
  const isOffline = useIsOffline();
  const socket = useRef<ReturnType<typeof openStream>>(undefined);
  useEffect(() => {
    const own = openStream('events', address, dispatch);
    socket.current = own;
    appStateManager.addAppStateListener(own.renew);
    return () => {
      appStateManager.removeAppStateListener(own.renew);
      own.close();
    };
  }, [address, dispatch]);
  // A person who opens another screen may be looking for what has happened.
  useEffect(() => {
    if (!isOffline) socket.current?.renew();
  }, [screen, isOffline]);
  return null;
};
