import { cloneElement, type ReactElement, useRef, useState } from 'react';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

import { logFault } from '../../core/utils/log';

/**
 * Runs a work one at a time: a call while it is under way does nothing, nor in the rest after it. A control needs one whose
 * second tap would undo the first, or do the same to what has moved into the place.
 */
export const useSingleRun = <Details extends unknown[]>(
  work?: (...details: Details) => unknown,
  restMs = 0,
) => {
  // The ref changes at once, the state with the next drawing.
  const isRunning = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const setRunning = (value: boolean) => {
    isRunning.current = value;
    setIsBusy(value);
  };
  const run = async (...details: Details): Promise<void> => {
    if (isRunning.current) return;
    setRunning(true);
    try {
      await work?.(...details);
    } catch (error) {
      logFault('useSingleRun', error);
    }
    if (restMs) await new Promise((resolve) => setTimeout(resolve, restMs));
    setRunning(false);
  };
  return [run, isBusy] as const;
};

interface PressableProps {
  onPress?: ((event: GestureResponderEvent) => unknown) | null;
  disabled?: boolean | null;
  style?: StyleProp<ViewStyle>;
}

interface Props {
  /** One control whose `onPress` returns the promise of its work. */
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
