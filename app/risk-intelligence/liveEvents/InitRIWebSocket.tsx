import { useEffect, useRef } from 'react';

import { useIsBehind } from '../../core/lifecycle/isBehind';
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
  // While nobody looks, each word of the service would wake the phone. A new connection brings what was missed.
  const isResting = useIsBehind();
  // The service may have refused an identity that has ended: with another sign-in comes another one.
  const session = useAppSelector((state) => state.sessionReducer);
  const socket = useRef<ReturnType<typeof openStream>>(undefined);
  useEffect(() => {
    if (isResting) return undefined;
    const own = openStream('events', address, dispatch);
    socket.current = own;
    return own.close;
  }, [address, dispatch, isResting, session]);
  // A person who opens another screen may be looking for what has happened.
  useEffect(() => socket.current?.renew(), [screen]);
  return null;
};
