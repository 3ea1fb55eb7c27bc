import { act, render, screen } from '@testing-library/react-native';

import { Loader } from './Loading';

it('covers the screen for no longer than a person waits', async () => {
  jest.useFakeTimers();
  render(<Loader visible />);
  const cover = () => screen.queryByLabelText('Loading');
  await act(async () => jest.advanceTimersByTime(19_000));
  expect(cover()).toBeOnTheScreen();
  await act(async () => jest.advanceTimersByTime(1000));
  expect(cover()).toBeNull();
  screen.rerender(<Loader visible={false} />);
  screen.rerender(<Loader visible />);
  expect(cover()).toBeOnTheScreen();
});
