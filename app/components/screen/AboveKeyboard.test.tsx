import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';

import { AboveKeyboard } from './AboveKeyboard';
import { WindowInsetsContext } from './useWindowInsets';

it('ends where the keyboard begins, below a status bar, too', async () => {
  render(
    <WindowInsetsContext value={{ top: 32, right: 0, bottom: 0, left: 0 }}>
      <AboveKeyboard>
        <Text>NEXT</Text>
      </AboveKeyboard>
    </WindowInsetsContext>,
  );
  fireEvent(screen.root, 'layout', {
    persist: jest.fn(),
    nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 608 } },
  });
  const endCoordinates = { screenX: 0, screenY: 340, width: 360, height: 300 };
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates, duration: 0 }));
  expect(screen.root).toHaveStyle({ paddingBottom: 300 });
});
