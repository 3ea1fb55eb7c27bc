import { useLayoutEffect, useRef, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { toFiletimeFromDate } from '../../core/utils/toFiletimeFromDate';
import type { SentrelIncident } from '../types';
import { type HistoryLoad, loadSentrelHistories } from './loadSentrelHistories';

/** Pages can overlap. */
const join = (known: SentrelIncident[], page: SentrelIncident[]): SentrelIncident[] => {
  const ids = new Set(known.map(({ id }) => id));
  const added = page.filter(({ id }) => !ids.has(id) && ids.add(id));
  return added.length > 0 ? [...known, ...added] : known;
};

/** The person's reports, as many pages of them as have been loaded. */
export const useHistory = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<SentrelIncident[]>('incidents');
  const [incidents, setIncidents] = useState(() => recall() ?? []);
  /** The load that has failed last; the rows that are there stay. */
  const [failed, setFailed] = useState<HistoryLoad>();
  const latest = useRef(0);
  const isLoadingMore = useRef(false);
  const isWhole = useRef(false);

  /** Nothing comes of a page that was asked for before the list began anew. */
  const loadPage = async (kind: HistoryLoad, known: SentrelIncident[]): Promise<void> => {
    const load = latest.current;
    const last = known.at(-1);
    const offset = last && toFiletimeFromDate(last.createdTime);
    setFailed(undefined);
    const page = await dispatch(loadSentrelHistories(Constants.PAGE_SIZE, offset, kind));
    if (load !== latest.current) return;
    if (!page) return setFailed(kind);
    const joined = join(known, page);
    isWhole.current = joined === known;
    setIncidents(joined);
    keep(joined);
  };
  const begin = (kind: HistoryLoad): Promise<void> => {
    latest.current += 1;
    isLoadingMore.current = false;
    return loadPage(kind, []);
  };
  const loadMore = async (): Promise<void> => {
    if (isLoadingMore.current || isWhole.current || incidents.length === 0) return;
    isLoadingMore.current = true;
    const load = latest.current;
    await loadPage('LOAD_SENTREL_HISTORIES_LOADMORE', incidents);
    if (load === latest.current) isLoadingMore.current = false;
  };
  const open = useRef(incidents.length === 0 ? begin : undefined);
  // Before the first picture: it would show what the last visit has left.
  useLayoutEffect(() => void open.current?.('LOAD_SENTREL_HISTORIES_PENDING'), []);
  return {
    incidents,
    failed,
    loadMore,
    reload: () => begin('LOAD_SENTREL_HISTORIES_PENDING'),
    refresh: () => begin('REFRESH_SENTREL_HISTORIES'),
  };
};
