import { useCallback, useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { ScreenDimension } from '../../../components/styles/ScreenDimension';
import { animation } from '../../../platform/animation';
import { bottomDrawerController } from '../bottomDrawerController';

/** Far enough down that nothing of the panel shows, on a tablet too. */
const offscreen = Math.max(1100, ScreenDimension.ScreenHeight);
const bounciness = { up: 3, down: 6 };

/** Moves the panel between its place below the edge and `topPosition`, which can change while it is up. */
export const useDrawerSlide = (topPosition: number, onClose: () => void) => {
  const [offset] = useState(() => new Animated.Value(offscreen));
  const [isVisible, setIsVisible] = useState(false);
  const slideUp = useCallback(() => setIsVisible(true), []);
  const slideDown = useCallback(() => {
    setIsVisible(false);
    onClose();
  }, [onClose]);
  useEffect(() => bottomDrawerController.setBottomDrawer({ slideUp, slideDown }), [slideUp, slideDown]);
  useEffect(() => {
    const way = isVisible
      ? { toValue: topPosition, bounciness: bounciness.up }
      : { toValue: offscreen, bounciness: bounciness.down };
    Animated.spring(offset, { ...way, ...animation }).start();
  }, [offset, isVisible, topPosition]);
  return { offset, isVisible, slideDown };
};
