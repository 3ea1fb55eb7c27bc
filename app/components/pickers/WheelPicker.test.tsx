/*
 * Drives the wheel with scroll events and a press, and checks which values it reports and how
 * often.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { WheelPicker } from './WheelPicker';

const items = ['5', '10', '25'].map((value) => ({ label: value, value }));

test('a fling reports the row where it stops, once', () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  render(<WheelPicker items={items} value="5" onValueChange={onValueChange} />);
  // The events come 50 ms apart, less than the 100 ms of rest, so each restarts the timer. Rows
  // are 35 high: 70 / 35 is row 2, "25".
  [10, 35, 60, 70].forEach((y) => {
    fireEvent.scroll(screen.getByLabelText('rangeScroller'), { nativeEvent: { contentOffset: { y } } });
    act(() => jest.advanceTimersByTime(50));
  });
  expect(onValueChange).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  expect(onValueChange.mock.calls).toEqual([['25']]);
  jest.useRealTimers();
});

test('a press on a row chooses it', () => {
  const onValueChange = jest.fn();
  render(<WheelPicker items={items} value="5" onValueChange={onValueChange} />);
  // A press reports at once, without scrolling or a timer.
  fireEvent.press(screen.getByLabelText('conCommonItem25'));
  expect(onValueChange.mock.calls).toEqual([['25']]);
});
