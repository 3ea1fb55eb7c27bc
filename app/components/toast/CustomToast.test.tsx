import { act, render, screen } from '@testing-library/react-native';

import { CustomToast } from './CustomToast';
import { showToast } from './toasts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a toast stays for its time, and the next one for all of its own', () => {
  render(<CustomToast />);
  act(() => showToast('error', 'Failed', 2000));
  pass(1900);
  act(() => showToast('success', 'Saved'));
  expect(screen.queryByText('Failed')).toBeNull();
  pass(4900);
  expect(screen.getByText('Saved')).toBeTruthy();
  pass(200);
  // It fades.
  pass(300);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('an empty text shows only as an error', () => {
  render(<CustomToast />);
  act(() => showToast('success', ''));
  expect(screen.toJSON()).toBeNull();
  act(() => showToast('error', ''));
  expect(screen.toJSON()).not.toBeNull();
});
