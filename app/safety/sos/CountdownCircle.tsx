import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { ScreenDimension } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { useScreenReader } from '../../components/styles/useScreenReader';
import { Text } from '../../components/text/Text';
import { animation } from '../../platform/views/animation';

/** The whole circle stands for so many seconds. */
export const fullCircle = 10;

const lookMs = 200;

/** The whole seconds that are left, by the clock. */
const useSecondsLeft = (seconds: number, onComplete: () => void): number => {
  const [left, setLeft] = useState(seconds);
  const complete = useEffectEvent(onComplete);
  useEffect(() => {
    const end = Date.now() + seconds * 1000;
    const looking = setInterval(() => {
      const next = Math.max(Math.ceil((end - Date.now()) / 1000), 0);
      setLeft(next);
      if (next > 0) return;
      clearInterval(looking);
      complete();
    }, lookMs);
    return () => clearInterval(looking);
  }, [seconds]);
  return left;
};

interface HalfProps {
  side: 'left' | 'right';
  /** From 0 to 1. */
  share: Animated.Value;
  color: string;
}

/** Half of the ring shows through a window; turning brings more or less of it there. */
const HalfRing = ({ side, share, color }: HalfProps) => {
  const [empty, full] = side === 'right' ? [0, 0.5] : [0.5, 1];
  const turn = share.interpolate({
    inputRange: [empty, full],
    outputRange: [`${empty * 360 - 135}deg`, `${full * 360 - 135}deg`],
    extrapolate: 'clamp',
  });
  return (
    <View style={[styles.window, { [side]: 0 }]}>
      <Animated.View
        style={[
          styles.ring,
          { [side]: 0, borderTopColor: color, borderRightColor: color, transform: [{ rotate: turn }] },
        ]}
      />
    </View>
  );
};

interface Props {
  /** From where it starts. */
  seconds: number;
  /** What a screen reader says before the number. */
  label: string;
  onComplete: () => void;
}

/** A ring that runs out, with the seconds in its middle. */
export const CountdownCircle = ({ seconds, label, onComplete }: Props) => {
  const left = useSecondsLeft(seconds, onComplete);
  const [share] = useState(() => new Animated.Value(seconds / fullCircle));
  useEffect(() => {
    const duration = seconds * 1000;
    const run = Animated.timing(share, { toValue: 0, duration, easing: Easing.linear, ...animation });
    run.start();
    return () => run.stop();
  }, [share, seconds]);
  const color = left > 6 ? Colors.fireButtonColor : lateColor;
  return (
    <View accessible={useScreenReader()} role="timer" aria-label={`${label} ${left}`} style={styles.circle}>
      <HalfRing side="right" share={share} color={color} />
      <HalfRing side="left" share={share} color={color} />
      <Text {...testProperties('txtSOSCountDownNumber')} kind="title" role={undefined}>
        {left}
      </Text>
    </View>
  );
};

/** On the smallest phones it leaves its room to the buttons. */
const size = ScreenDimension.ScreenHeight < 700 ? 64 : 118;
const lateColor = '#A30000';

const styles = StyleSheet.create({
  circle: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  window: { position: 'absolute', top: 0, width: size / 2, height: size, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    width: size,
    height: size,
    borderWidth: 8,
    borderRadius: size / 2,
    borderColor: 'transparent',
  },
});
