import { fireEvent, render, screen } from '@testing-library/react-native';

import { CustomSearchBar } from './CustomSearchBar';

test('the clear button takes the place of the filter while there is text', () => {
  const onChangeSearchText = jest.fn();
  const onClear = jest.fn();
  const bar = <CustomSearchBar automationId="X" onChangeSearchText={onChangeSearchText} onClear={onClear} />;
  render(bar);
  expect(screen.getByLabelText('btnXFilter')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('inpX'), 'storm');
  expect(onChangeSearchText).toHaveBeenCalledWith('storm');
  expect(screen.queryByLabelText('btnXFilter')).toBeNull();
  fireEvent.press(screen.getByLabelText('btnXClear'));
  expect(onClear).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('inpX').props.value).toBe('');
});

test('a text of its owner replaces what was typed', () => {
  const { rerender } = render(<CustomSearchBar automationId="X" searchText="a" />);
  fireEvent.changeText(screen.getByLabelText('inpX'), 'ab');
  expect(screen.getByLabelText('inpX').props.value).toBe('ab');
  rerender(<CustomSearchBar automationId="X" searchText="" />);
  expect(screen.getByLabelText('inpX').props.value).toBe('');
});

test('without editing the text is a button', () => {
  const onSearchBarPress = jest.fn();
  render(
    <CustomSearchBar placeholder="Search..." searchEditable={false} onSearchBarPress={onSearchBarPress} />,
  );
  fireEvent.press(screen.getByText('Search...'));
  expect(onSearchBarPress).toHaveBeenCalledTimes(1);
});
