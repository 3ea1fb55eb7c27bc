import type { ReactNode } from 'react';
import { Animated, StatusBar } from 'react-native';

import { useWindowInsets } from '../../../components/common/useWindowInsets';
import { drawerStyles } from './drawerStyles';

/** The panel springs up past its place for a moment: its ground has to reach further down than the window. */
const reserve = 60;

interface Props {
  offset: Animated.Value;
  /** As much of the panel's end would lie below the edge. */
  topPosition: number;
  isVisible: boolean;
  children: ReactNode;
}

/** The dark ground over the whole window, status bar included. */
export const DrawerPanel = ({ offset, topPosition, isVisible, children }: Props) => {
  const { bottom } = useWindowInsets();
  return (
    <Animated.View
      pointerEvents={isVisible ? 'auto' : 'none'}
      aria-hidden={!isVisible}
      style={[
        drawerStyles.panel,
        {
          bottom: topPosition - reserve,
          paddingBottom: bottom + reserve,
          transform: [{ translateY: offset }],
        },
      ]}
    >
      {isVisible ? <StatusBar barStyle="light-content" /> : null}
      {children}
    </Animated.View>
  );
};
