import { Animated } from 'react-native';

import { animation } from '../../platform/animation';

/** Springs a value to another one without bouncing. */
export const animate = (value: Animated.Value, toValue: number): void =>
  Animated.spring(value, { toValue, bounciness: 0, ...animation }).start();
