import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { animation } from '../../platform/views/animation';

interface FadeProps {
  isShown: boolean;
  durationMs: number;
  style?: StyleProp<ViewStyle>;
  /** It has faded out. */
  onGone?: () => void;
}

/** Comes and goes softly. */
export const Fade = ({ isShown, durationMs, style, onGone, children }: PropsWithChildren<FadeProps>) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const tellGone = useEffectEvent(() => onGone?.());
  useEffect(
    () =>
      Animated.timing(opacity, { toValue: isShown ? 1 : 0, duration: durationMs, ...animation }).start(
        ({ finished }) => finished && !isShown && tellGone(),
      ),
    [isShown, durationMs, opacity],
  );
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
};
