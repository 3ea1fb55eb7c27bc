/*
 * Mounts a panel, then plays a screen reader being switched on, and expects the dragged cards to
 * give way to a scroll view.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { screenReader } from '../../platform/device/screenReader';
import { PanelMotion } from './PanelMotion';
import { SlidingPanel } from './SlidingPanel';

it('is read to its end by a screen reader that is switched on over it', () => {
  // Set before follow, so that the listeners it registers are recorded.
  const listen = jest.spyOn(AccessibilityInfo, 'addEventListener');
  screenReader.follow();
  render(
    <SlidingPanel motion={new PanelMotion(0)} range={{ bottom: 100 }}>
      <Text>Recent alerts</Text>
    </SlidingPanel>,
  );
  expect(screen.toJSON()).not.toMatchObject({ type: 'RCTScrollView' });
  // Every recorded listener gets true, whichever event it was registered for; act flushes the
  // re-render before the next check.
  act(() => listen.mock.calls.forEach(([, tell]) => (tell as unknown as (isOn: boolean) => void)(true)));
  expect(screen.toJSON()).toMatchObject({ type: 'RCTScrollView' });
});
