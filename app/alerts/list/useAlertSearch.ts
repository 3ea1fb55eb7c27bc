import { useEffect, useRef } from 'react';

import { Constants } from '../../core/config/Constants';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { searchAlerts } from '../shared/alertListReducer';

const shortest = 2;

/** Searches a moment after the last key; a text of one letter waits for the next one. */
export const useAlertSearch = () => {
  const dispatch = useAppDispatch();
  const typed = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const search = (text: string) => {
    clearTimeout(timer.current);
    dispatch(searchAlerts(text));
  };
  const change = (text: string) => {
    typed.current = text;
    if (!text) return search('');
    clearTimeout(timer.current);
    const wanted = text.trim();
    if (wanted.length >= shortest)
      timer.current = setTimeout(() => search(wanted), Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND);
    return undefined;
  };
  return { change, clear: () => change(''), searchNow: () => search(typed.current) };
};
