import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import type { DialogWeight } from '../dialogs/UIModalConfig';
import { Portal, PortalHost } from './Portal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tapped = { left: 52, top: 252, width: 96, height: 96 };

it.each<[string, DialogWeight | undefined, object]>([
  ['where the finger was when a sheet opens', undefined, tapped],
  ['everywhere when an alarm comes by itself', 'alarm', StyleSheet.absoluteFill],
])('takes no touch for a moment %s', (_case, weight, covered) => {
  joinFeatures();
  const draw = (isOpen: boolean) => (
    <PortalHost>
      <Text>Home</Text>
      {isOpen && (
        <Portal weight={weight}>
          <Text>Call for help</Text>
        </Portal>
      )}
    </PortalHost>
  );
  const drawn = () => (screen.toJSON() as unknown as { children: { props: { style: object } }[] }).children;
  const { rerender } = render(draw(false));
  act(() => jest.advanceTimersByTime(500));
  fireEvent(screen.root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 100, pageY: 300 } });
  rerender(draw(true));
  const withShield = drawn();
  expect(StyleSheet.flatten(withShield.at(-1)?.props.style)).toEqual({ position: 'absolute', ...covered });
  act(() => jest.advanceTimersByTime(500));
  expect(drawn()).toHaveLength(withShield.length - 1);
});
