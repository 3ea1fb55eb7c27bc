import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { useAlertSearch } from './AlertListHeader';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

/** Types one text after the other, 200 ms apart; null presses the search icon. */
const type = (texts: (string | null)[]) => {
  const searched: [text: string, time: number][] = [];
  const store = configureStore({
    reducer: (state: object = {}, action: { type: string; searchString?: string }) => {
      if (action.type === 'SEARCH_ALERTS') searched.push([action.searchString ?? '', Date.now()]);
      return state;
    },
  });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useAlertSearch, { wrapper });
  texts.forEach((text) => {
    if (text === null) result.current.searchNow();
    else result.current.change(text);
    jest.advanceTimersByTime(200);
  });
  jest.runAllTimers();
  return searched;
};

it.each([
  [['ab', 'abc '], [['abc', 700]]],
  [['ab', ''], [['', 200]]],
  [['a'], []],
  [['   '], []],
  [['   ', null], [['   ', 200]]],
  [['ab', null], [['ab', 200]]],
])('after %j searches for %j', (texts, searched) => {
  expect(type(texts)).toEqual(searched);
});
