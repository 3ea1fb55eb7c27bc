import { fireEvent, render, screen } from '@testing-library/react-native';

import { testProperties } from '../styles/testProperties';
import { CustomLabeledDatePicker } from './CustomLabeledDatePicker';

const byId = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const press = (text: string) => fireEvent.press(screen.getByText(text));
const type = (text: string) => {
  fireEvent.press(byId('btnPickDateEdit'));
  fireEvent.changeText(byId('inpPickDate'), text);
};

const onSelectDate = jest.fn();
const open = (defaultValue?: number | string) => {
  render(
    <CustomLabeledDatePicker uniqueId="start" defaultValue={defaultValue} onSelectDate={onSelectDate} />,
  );
  fireEvent.press(byId('TouchableOpacityDatePicker'));
};

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22, 14, 30) }));
afterAll(() => jest.useRealTimers());
beforeEach(() => onSelectDate.mockClear());

const christmas = new Date(2026, 11, 24);

test.each<[string, number | string | undefined, () => void, Date | undefined]>([
  ['today where the field is empty', undefined, () => undefined, new Date(2026, 11, 22)],
  ["the field's own day", christmas.getTime() + 5_000_000, () => undefined, christmas],
  [
    'the day that a service has written, wherever the phone is',
    '2027-03-15T00:00:00+14:00',
    () => undefined,
    new Date(2027, 2, 15),
  ],
  ['nothing where the value is no date', 'null', () => undefined, undefined],
  ['a pressed day', undefined, () => fireEvent.press(screen.getByLabelText('December 24, 2026')), christmas],
  [
    'a typed date that nothing has committed yet',
    christmas.getTime(),
    () => type('04/05/2031'),
    new Date(2031, 3, 5),
  ],
  ['a typed date beyond five years', undefined, () => type('04/05/2061'), new Date(2061, 3, 5)],
  ['nothing for a typed text that is no date', christmas.getTime(), () => type('02/30/2027'), undefined],
  ['nothing for half a date', undefined, () => type('02/3'), undefined],
  ['nothing after CLEAR', christmas.getTime(), () => press('CLEAR'), undefined],
])('SELECT gives %s, and waits for a date', (_case, value, choose, day) => {
  open(value);
  choose();
  press('SELECT');
  expect(onSelectDate.mock.calls).toEqual(day ? [['start', day.getTime()]] : []);
  expect(screen.queryAllByText('SELECT')).toHaveLength(day ? 0 : 1);
});

test('the calendar opens at the month of its date, however far away', () => {
  open('1979-05-12');
  expect(screen.getByLabelText('May 12, 1979')).toBeChecked();
});

test('a typed date is marked when its field is left, and the pen starts anew', () => {
  open(christmas.getTime());
  type('12/30/2026');
  expect(screen.getByLabelText('December 30, 2026')).not.toBeChecked();
  fireEvent(byId('inpPickDate'), 'blur');
  expect(screen.getByLabelText('December 30, 2026')).toBeChecked();
  expect(screen.getByLabelText('December 24, 2026')).not.toBeChecked();
  fireEvent.press(byId('btnPickDateEdit'));
  expect(byId('inpPickDate').props.value).toBe('');
  expect(screen.getByLabelText('December 30, 2026')).not.toBeChecked();
});

test('a read-only field opens nothing', () => {
  render(<CustomLabeledDatePicker readonly uniqueId="start" defaultValue={0} onSelectDate={onSelectDate} />);
  expect(screen.getByText('Select date')).toBeOnTheScreen();
  fireEvent.press(byId('TouchableOpacityDatePicker'));
  expect(screen.queryByText('SELECT')).toBeNull();
});
