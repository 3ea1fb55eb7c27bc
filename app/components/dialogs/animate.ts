import { Animated } from 'react-native';

import { animation } from '../../platform/animation';

/** Runs a value to another one in half a second. */
export const animate = (value: Animated.Value, to: number, done?: () => void): void =>
  Animated.timing(value, { toValue: to, duration: 500, ...animation }).start(done && (() => done()));
