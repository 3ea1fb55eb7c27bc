import { renderHook } from '@testing-library/react-native';

import { useAfterPause } from './useAfterPause';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('searches for the last text alone, at once where asked to, and not after the screen has gone', () => {
  const searched: string[] = [];
  const { result, unmount } = renderHook(() => useAfterPause(300, (text: string) => searched.push(text)));
  ['l', 'lo', 'lon'].forEach((text) => result.current.later(text));
  jest.advanceTimersByTime(300);
  result.current.later('lond');
  result.current.now('');
  result.current.later('x');
  result.current.cancel();
  result.current.later('y');
  unmount();
  jest.advanceTimersByTime(1000);
  expect(searched).toEqual(['lon', '']);
});
