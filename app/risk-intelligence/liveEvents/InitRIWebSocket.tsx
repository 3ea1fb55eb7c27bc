import { useEffect } from 'react';

import { globalBaseUrls } from '../../core/config/HostUrl';
import { joinPath } from '../../core/network/joinPath';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { openEventsSocket } from './openEventsSocket';

const addressOf = ({ profileRIReducer, filtersRIReducer }: RootState): string => {
  const filterId = filtersRIReducer.currentFilter.id ?? profileRIReducer.defaultFilter?.id ?? '';
  const path = `${joinPath('/beacon/3/realtime_filters', filterId)}/events`;
  const account = encodeURIComponent(profileRIReducer.accountId);
  return `${globalBaseUrls.currentWSRiskIntelligenceApiEnvironment}${path}?account_id=${account}`;
};

/** Draws nothing: as long as it is there, the events of the person's account stay up to date. */
export const InitRIWebSocket = () => {
  const dispatch = useAppDispatch();
  const address = useAppSelector(addressOf);
  useEffect(() => openEventsSocket(address, dispatch), [address, dispatch]);
  return null;
};
