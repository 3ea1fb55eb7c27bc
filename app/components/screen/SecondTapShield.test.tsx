import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import type { DialogWeight } from '../dialogs/UIModalConfig';
import { Portal, PortalHost } from './Portal';
import { WindowInsetsContext } from './useWindowInsets';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tapped = { left: 52, top: 252, width: 96, height: 96 };

const insets = { top: 0, bottom: 0, left: 0, right: 0 };

const draw = ({ weight, top = 0 }: { weight?: DialogWeight | 'none'; top?: number }) => (
  <WindowInsetsContext value={{ ...insets, top }}>
    <PortalHost>
      <Text>Home</Text>
      {weight && (
        <Portal weight={weight === 'none' ? undefined : weight}>
          <Text>Call for help</Text>
        </Portal>
      )}
    </PortalHost>
  </WindowInsetsContext>
);

it.each([
  ['where the finger was when a sheet opens', draw({ weight: 'none' }), tapped],
  ['where the finger was when a banner moves the page', draw({ top: 50 }), tapped],
  ['everywhere when an alarm comes by itself', draw({ weight: 'alarm' }), StyleSheet.absoluteFill],
])('takes no touch for a moment %s', (_case, next, covered) => {
  joinFeatures();
  const drawn = () => (screen.toJSON() as unknown as { children: { props: { style: object } }[] }).children;
  const { rerender } = render(draw({}));
  act(() => jest.advanceTimersByTime(500));
  fireEvent(screen.root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 100, pageY: 300 } });
  rerender(next);
  const withShield = drawn();
  expect(StyleSheet.flatten(withShield.at(-1)?.props.style)).toEqual({ position: 'absolute', ...covered });
  act(() => jest.advanceTimersByTime(500));
  expect(drawn()).toHaveLength(withShield.length - 1);
});
