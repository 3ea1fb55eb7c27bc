import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { render } from '../../../test/render';
import { FailedScreen } from '../../shell/FailedScreen';
import { joinFeatures } from '../../start/joinFeatures';
import { ErrorBoundary } from './ErrorBoundary';

const draw = jest.fn();
const Inbox = () => {
  draw();
  return <Text>Inbox</Text>;
};

const fail = () => {
  throw new Error('planted');
};
/** React itself draws a failed tree a second time before it gives it to the boundary. */
const failOnce = () => draw.mockImplementationOnce(fail).mockImplementationOnce(fail);

const page = () => (
  <>
    <ErrorBoundary renderFailure={(retry) => <FailedScreen onRetry={retry} />}>
      <Inbox />
    </ErrorBoundary>
    <Text>Tab bar</Text>
  </>
);

beforeEach(() => {
  joinFeatures();
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a screen that fails twice says so, and leaves everything else usable', () => {
  draw.mockImplementation(fail);
  render(page());
  expect(screen.getByText('An error has occurred. Please try again.')).toBeOnTheScreen();
  expect(screen.getByText('Tab bar')).toBeOnTheScreen();
  draw.mockReset();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(screen.getByText('Inbox')).toBeOnTheScreen();
});

test('after a good drawing the failures count anew', () => {
  const { rerender } = render(page());
  for (let day = 0; day < 3; day += 1) {
    failOnce();
    rerender(page());
    expect(screen.getByText('Inbox')).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(60_000));
  }
});
