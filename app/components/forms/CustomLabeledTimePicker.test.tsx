import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { CustomLabeledTimePicker } from './CustomLabeledTimePicker';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn(() => Promise.resolve(true)) },
}));

const dialog = jest.mocked(DateTimePickerAndroid);
const onSelectItem = jest.fn();
const field = (value?: Date) => (
  <CustomLabeledTimePicker uniqueId="start" defaultValue={value} onSelectItem={onSelectItem} />
);
const open = (value?: Date) => {
  const { rerender } = render(field(value));
  fireEvent.press(screen.getByTestId('btnCustomLabeledTimePicker'));
  // A form is drawn again for many reasons; the person's dialog must stay.
  rerender(field(value));
  expect(dialog.open).toHaveBeenCalledTimes(1);
  return dialog.open.mock.calls[0]?.[0];
};

beforeEach(() => jest.clearAllMocks());

test('the clock starts at the value, and its time is reported in whole seconds', () => {
  const options = open(new Date(2026, 2, 3, 9, 5));
  expect(options).toMatchObject({ mode: 'time', is24Hour: false, value: new Date(2026, 2, 3, 9, 5) });
  const picked = new Date(2026, 2, 3, 14, 5, 0, 480);
  act(() => options?.onValueChange?.({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, picked));
  expect(onSelectItem.mock.calls).toEqual([['start', new Date(2026, 2, 3, 14, 5).getTime()]]);
  expect(dialog.dismiss).toHaveBeenCalled();
});

test('a dismissed clock leaves the field as it was, and can be opened again', () => {
  const options = open();
  expect(screen.getByText('Select time')).toBeOnTheScreen();
  act(() => options?.onDismiss?.());
  expect(onSelectItem).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('btnCustomLabeledTimePicker'));
  expect(dialog.open).toHaveBeenCalledTimes(2);
});
