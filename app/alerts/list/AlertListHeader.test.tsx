import { renderHook } from '@testing-library/react-native';

import { WithStore } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { useAlertSearch } from './AlertListHeader';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

/** Types one text after the other, 200 ms apart; null presses the search icon. */
const type = (texts: (string | null)[], textAtFirst?: string) => {
  const searched: [text: string, time: number][] = [];
  const store = joinFeatures();
  store.subscribe(() => {
    searched.push([store.getState().alertListReducer.searchString ?? '', Date.now()]);
  });
  const { result } = renderHook(() => useAlertSearch(textAtFirst), { wrapper: WithStore });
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
  [['火'], [['火', 500]]],
  [['   '], []],
  [['   ', null], [['   ', 200]]],
  [['ab', null], [['ab', 200]]],
])('after %j searches for %j', (texts, searched) => {
  expect(type(texts)).toEqual(searched);
});

it('searches at a press for what has stood in the field since the last visit', () => {
  expect(type([null], 'fire')).toEqual([['fire', 0]]);
});
