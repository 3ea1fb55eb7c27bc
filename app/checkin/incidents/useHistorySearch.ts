import { useEffect, useRef } from 'react';

import { Constants } from '../../core/config/Constants';
import { useKeptState } from '../../core/navigation/screenMemory';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { searchIncidents } from '../state/sentrelHistoryReducer';
import type { SentrelIncident } from '../types';

const shortest = 2;

/** Looks among the loaded reports once the person pauses. One letter alone finds too much: it changes nothing. */
export const useHistorySearch = (incidents: SentrelIncident[]) => {
  const dispatch = useAppDispatch();
  const [text, setText] = useKeptState('text', () => '');
  const [searched, setSearched] = useKeptState('searched', () => '');
  const filterResult = useAppSelector((state) => state.sentrelHistoryReducer.filterResult);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useEffect(() => {
    if (searched) dispatch(searchIncidents(incidents, searched));
  }, [dispatch, incidents, searched]);

  const searchNow = (value: string): void => {
    clearTimeout(timer.current);
    setSearched(value);
  };
  const change = (typed: string): void => {
    setText(typed);
    if (!typed) return searchNow('');
    clearTimeout(timer.current);
    const value = typed.trim();
    if (value.length >= shortest)
      timer.current = setTimeout(() => setSearched(value), Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND);
    return undefined;
  };
  return {
    text,
    searched,
    isSearching: !!searched,
    rows: searched && filterResult ? filterResult : incidents,
    change,
    searchNow: () => searchNow(text),
  };
};
