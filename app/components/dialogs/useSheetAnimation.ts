import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { animation } from '../../platform/animation';

const slideMs = 300;

/** Keeps a sheet drawn until it has slid out of sight, and then tells so. */
export const useSheetAnimation = (isVisible: boolean, onHidden?: () => void) => {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

  const finishHiding = useEffectEvent(() => {
    setIsDrawn(false);
    onHidden?.();
  });

  useEffect(() => {
    if (!isDrawn) return undefined;
    const slide = Animated.timing(progress, { toValue: isVisible ? 1 : 0, duration: slideMs, ...animation });
    slide.start(({ finished }) => {
      if (finished && !isVisible) finishHiding();
    });
    return () => slide.stop();
  }, [isVisible, isDrawn, progress]);

  return { isDrawn, progress };
};
