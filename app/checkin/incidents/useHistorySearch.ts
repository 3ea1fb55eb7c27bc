import { useEffect } from 'react';

import { Constants } from '../../core/config/Constants';
import { useKeptState } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { isLongEnough } from '../../core/utils/plainText';
import { useAfterPause } from '../../core/utils/useAfterPause';
import { searchIncidents } from '../state/sentrelHistoryReducer';
import type { SentrelIncident } from '../types';

const shortest = 2;

/** Looks among the loaded reports once the person pauses. One letter alone finds too much: it changes nothing. */
export const useHistorySearch = (incidents: SentrelIncident[]) => {
  const dispatch = useAppDispatch();
  const [text, setText] = useKeptState('text', () => '');
  const [searched, setSearched] = useKeptState('searched', () => '');
  const filterResult = useAppSelector((state) => state.sentrelHistoryReducer.filterResult);
  const search = useAfterPause(Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND, setSearched);
  useEffect(() => {
    if (searched) dispatch(searchIncidents(incidents, searched));
  }, [dispatch, incidents, searched]);

  const change = (typed: string): void => {
    setText(typed);
    const value = typed.trim();
    if (!typed) search.now('');
    else if (!isLongEnough(value, shortest)) search.cancel();
    else search.later(value);
  };
  return {
    text,
    searched,
    isSearching: !!searched,
    rows: searched && filterResult ? filterResult : incidents,
    change,
    searchNow: () => search.now(text),
  };
};
