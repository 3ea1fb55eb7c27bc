import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { PortalHost } from '../screen/Portal';
import { BottomModal } from './BottomModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet is drawn above the screens, follows its owner and tells when it has gone', () => {
  const backgroundPress = jest.fn();
  const Owner = () => {
    const [count, setCount] = useState(0);
    const buttons = [{ label: 'ADD', onPress: () => setCount(count + 1) }];
    return (
      <BottomModal
        isVisible={count < 2}
        title="Sheet"
        body={<Text>{`Count ${count}`}</Text>}
        buttons={buttons}
        backgroundPress={backgroundPress}
      />
    );
  };
  render(
    <PortalHost>
      <Owner />
      <Text>Screen</Text>
    </PortalHost>,
  );
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByText('ADD'));
  expect(screen.getByText('Count 1')).toBeTruthy();
  fireEvent.press(screen.getByText('ADD'));
  expect(screen.getByText('SHEET')).toBeTruthy();
  expect(backgroundPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('SHEET')).toBeNull();
  expect(screen.getByText('Screen')).toBeTruthy();
  expect(backgroundPress).toHaveBeenCalledTimes(1);
});
