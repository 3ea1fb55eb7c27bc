import { useLayoutEffect, useState } from 'react';
import { Animated } from 'react-native';

import { animation } from '../../platform/animation';

/** A value that follows a switch: 0 while it is off, 1 while it is on, in between for a moment. */
export const useAnimatedSwitch = (isOn: boolean): Animated.Value => {
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useLayoutEffect(() => {
    const slide = Animated.timing(position, { toValue: isOn ? 1 : 0, duration: 200, ...animation });
    slide.start();
    return () => slide.stop();
  }, [isOn, position]);
  return position;
};
