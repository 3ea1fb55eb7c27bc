/*
 * Presses a wrapped control twice while its work is pending, ends that work with an error and
 * presses again: a lock that stayed closed after a failure would show as a missing second call.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { DisableDoubleTap } from './DisableDoubleTap';
import { Touchable } from './Touchable';

test('a second press waits for the end of the first work, also of one that fails', async () => {
  // Each call of the work replaces `end`, so it settles the promise of the latest one.
  let end = (_error?: Error): void => undefined;
  const work = jest.fn(
    () => new Promise<void>((resolve, reject) => (end = (error) => (error ? reject(error) : resolve()))),
  );
  render(
    <DisableDoubleTap>
      <Touchable onPress={work}>
        <Text>NEXT</Text>
      </Touchable>
    </DisableDoubleTap>,
  );
  const press = () => fireEvent.press(screen.getByText('NEXT'));
  press();
  press();
  expect(work).toHaveBeenCalledTimes(1);
  // `act` lets the rejection and the state change that follows it run through before the next
  // press.
  await act(async () => end(new Error('refused')));
  press();
  expect(work).toHaveBeenCalledTimes(2);
  await act(async () => end());
});
