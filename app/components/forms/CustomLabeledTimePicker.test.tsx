import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { CustomLabeledTimePicker } from './CustomLabeledTimePicker';

const onSelectItem = jest.fn();
const field = (value?: Date) => (
  <CustomLabeledTimePicker uniqueId="start" defaultValue={value} onSelectItem={onSelectItem} />
);
const open = (value?: Date) => {
  const { rerender } = render(field(value));
  fireEvent.press(screen.getByTestId('btnCustomLabeledTimePicker'));
  const { clock } = phone;
  // A form is drawn again for many reasons; the person's dialog must stay.
  rerender(field(value));
  expect(phone.clock).toBe(clock);
  return clock;
};

test('the clock starts at the value, and its time is reported in whole seconds', () => {
  const clock = open(new Date(2026, 2, 3, 9, 5));
  expect(clock).toMatchObject({ is24Hour: false, value: new Date(2026, 2, 3, 9, 5) });
  act(() => clock?.pick(new Date(2026, 2, 3, 14, 5, 0, 480)));
  expect(onSelectItem.mock.calls).toEqual([['start', new Date(2026, 2, 3, 14, 5).getTime()]]);
  expect(phone.clock).toBeUndefined();
});

test('a dismissed clock leaves the field as it was, and can be opened again', () => {
  onSelectItem.mockClear();
  const clock = open();
  expect(screen.getByText('Select time')).toBeOnTheScreen();
  act(() => clock?.dismiss());
  expect(onSelectItem).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('btnCustomLabeledTimePicker'));
  expect(phone.clock).not.toBe(clock);
});
