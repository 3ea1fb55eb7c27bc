import { useLayoutEffect, useRef, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import type { Known } from '../../core/known/types';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { createTurns } from '../../core/utils/createTurns';
import { toFiletimeFromDate } from '../api/toFiletimeFromDate';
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
  /** Nothing while nobody knows of any. */
  const [known, setKnown] = useState(recall);
  /** The load that has failed last; the rows that are there stay. */
  const [failed, setFailed] = useState<HistoryLoad>();
  const [beginTurn] = useState(createTurns);
  const isCurrent = useRef((): boolean => true);
  const isLoadingMore = useRef(false);
  const isWhole = useRef(false);

  /** Nothing comes of a page that was asked for before the list began anew. */
  const loadPage = async (kind: HistoryLoad, former: SentrelIncident[]): Promise<void> => {
    const isAwaited = isCurrent.current;
    const oldest = former.findLast(({ createdTime }) => createdTime)?.createdTime;
    setFailed(undefined);
    const offset = oldest && toFiletimeFromDate(oldest);
    const page = await dispatch(loadSentrelHistories(Constants.PAGE_SIZE, offset || undefined, kind));
    if (!isAwaited()) return;
    if (!page) return setFailed(kind);
    const joined = join(former, page);
    isWhole.current = joined === former;
    setKnown(joined);
    keep(joined);
  };
  const begin = (kind: HistoryLoad): Promise<void> => {
    isCurrent.current = beginTurn();
    isLoadingMore.current = false;
    return loadPage(kind, []);
  };
  const loadMore = async (): Promise<void> => {
    if (isLoadingMore.current || isWhole.current || !known?.length) return;
    isLoadingMore.current = true;
    const isAwaited = isCurrent.current;
    await loadPage('LOAD_SENTREL_HISTORIES_LOADMORE', known);
    if (isAwaited()) isLoadingMore.current = false;
  };
  const open = useRef(known ? undefined : begin);
  // Before the first picture: it would show what the last visit has left.
  useLayoutEffect(() => void open.current?.('LOAD_SENTREL_HISTORIES_PENDING'), []);
  const load = failed ? 'failed' : 'running';
  const first: Known<SentrelIncident[]> = { value: known, load: known ? 'done' : load };
  return {
    first,
    failed,
    loadMore,
    reload: () => begin('LOAD_SENTREL_HISTORIES_PENDING'),
    refresh: () => begin('REFRESH_SENTREL_HISTORIES'),
  };
};
