import { useEffect, useRef } from 'react';

import { useIsOffline } from '../../components/screen/OfflineBanner';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { joinPath } from '../../core/network/joinPath';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { openEventsSocket } from './openEventsSocket';

const addressOf = ({ profileRIReducer: { accountId, defaultFilter } }: RootState): string => {
  const path = `${joinPath('/beacon/3/realtime_filters', defaultFilter?.id ?? '')}/events`;
  const account = encodeURIComponent(accountId);
  return `${globalBaseUrls.currentWSRiskIntelligenceApiEnvironment}${path}?account_id=${account}`;
};

/** Draws nothing: as long as it is there, the events of the person's account stay up to date. */
export const InitRIWebSocket = () => {
  const dispatch = useAppDispatch();
  const address = useAppSelector(addressOf);
  const screen = useCurrentRouteName();
  const isOffline = useIsOffline();
  const socket = useRef<ReturnType<typeof openEventsSocket>>(undefined);
  useEffect(() => {
    const own = openEventsSocket(address, dispatch);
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
