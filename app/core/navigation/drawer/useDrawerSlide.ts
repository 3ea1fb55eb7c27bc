import { useCallback, useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { ScreenDimension } from '../../../components/styles/ScreenDimension';
import { animation } from '../../../platform/animation';
import { bottomDrawerController } from '../bottomDrawerController';

/** Far enough down that nothing of the panel shows, on a tablet too. */
const offscreen = Math.max(1100, ScreenDimension.ScreenHeight);

const slideTo = (value: Animated.Value, toValue: number, bounciness: number, done?: () => void): void =>
  Animated.spring(value, { toValue, bounciness, useNativeDriver: animation.useNativeDriver }).start(done);

export const useDrawerSlide = (topPosition: number, onClose: () => void) => {
  const [offset] = useState(() => new Animated.Value(offscreen));
  const [isVisible, setIsVisible] = useState(false);
  const slideUp = useCallback(() => {
    slideTo(offset, topPosition, 3);
    setIsVisible(true);
  }, [offset, topPosition]);
  const slideDown = useCallback(() => {
    slideTo(offset, offscreen, 6);
    setIsVisible(false);
    onClose();
  }, [offset, onClose]);
  useEffect(() => bottomDrawerController.setBottomDrawer({ slideUp, slideDown }), [slideUp, slideDown]);
  return { offset, isVisible, slideDown };
};
