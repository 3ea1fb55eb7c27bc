import { cloneElement, type ReactElement } from 'react';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

import { useSingleRun } from './useSingleRun';

interface PressableProps {
  onPress?: ((event: GestureResponderEvent) => unknown) | null;
  disabled?: boolean | null;
  style?: StyleProp<ViewStyle>;
}

interface Props {
  /** One control whose `onPress` answers the promise of its work. */
  children: ReactElement<PressableProps>;
}

/** Ignores presses on its child while the work of the last press is under way. */
export const DisableDoubleTap = ({ children }: Props) => {
  const { onPress, disabled, style } = children.props;
  const [press, isBusy] = useSingleRun(onPress ?? undefined);
  const isDisabled = isBusy || !!disabled;
  return cloneElement(children, {
    onPress: press,
    disabled: isDisabled,
    style: isDisabled ? [style, { opacity: 0.6 }] : style,
  });
};
