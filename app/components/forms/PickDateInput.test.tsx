import { render, screen } from '@testing-library/react-native';

import { maskDate, PickDateInput } from './PickDateInput';

const type = (keys: string, order: string): string =>
  [...keys].reduce((text, key) => maskDate(key === '<' ? text.slice(0, -1) : text + key, text, order), '');

test.each([
  ['04052027', 'MM/DD/YYYY', '04/05/2027'],
  ['4/5/2027', 'MM/DD/YYYY', '04/05/2027'],
  ['4.5.2027', 'DD.MM.YYYY', '04.05.2027'],
  ['20270405', 'YYYY. MM. DD.', '2027. 04. 05.'],
  ['٠٥٠٤٢٠٢٧', 'DD/MM/YYYY', '05/04/2027'],
  ['040520279', 'MM/DD/YYYY', '04/05/2027'],
  ['abc', 'MM/DD/YYYY', ''],
  ['040', 'MM/DD/YYYY', '04/0'],
  ['040<<<', 'MM/DD/YYYY', ''],
  // The last mark of a whole date can't be deleted alone.
  ['20270405<6', 'YYYY. MM. DD.', '2027. 04. 06.'],
])('%s typed in the order %s reads %s', (keys, order, text) => {
  expect(type(keys, order)).toBe(text);
});

it('opens the keyboard with the pen: in a field that can be typed into from its beginning', () => {
  const actions = { setDateString: jest.fn(), startTyping: jest.fn(), finishTyping: jest.fn() };
  const draw = (isEditable: boolean) => <PickDateInput {...actions} dateString="" isEditable={isEditable} />;
  const field = () => screen.getByTestId(/inpPickDate$/);
  const { rerender } = render(draw(false));
  const shutOff = field();
  rerender(draw(true));
  expect(field()).not.toBe(shutOff);
  expect(field()).toHaveProp('autoFocus', true);
});
