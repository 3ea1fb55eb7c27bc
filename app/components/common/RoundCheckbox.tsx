/*
 * Draws a checkbox that flips at once when pressed and then tells the caller the new state. The
 * tick is local state that follows `value` when that changes, and the animated scale follows the
 * tick.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { useAnimatedSwitch } from './useAnimatedSwitch';

const size = 25;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: size,
    height: size,
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 0.8,
    borderColor: Colors.checkboxBorder,
  },
  filling: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.primary },
  tick: {
    width: 7,
    height: 12,
    marginBottom: 3,
    borderColor: Colors.white,
    borderBottomWidth: 2,
    borderRightWidth: 2,
    transform: [{ rotate: '45deg' }],
  },
});

interface Props {
  value?: boolean;
  onPress?: (isTicked: boolean) => void;
  textComponent?: ReactNode;
}

export const RoundCheckbox = ({ value = false, onPress, textComponent }: Props) => {
  const [given, setGiven] = useState(value);
  const [isTicked, setIsTicked] = useState(value);
  // Only a change of `value` counts. If it stays false after a press, the box stays ticked, so a
  // caller can't refuse a tick by passing false again.
  if (given !== value) {
    setGiven(value);
    setIsTicked(value);
  }
  // One animated value drives both opacity and scale, so the filling grows as it appears.
  const scale = useAnimatedSwitch(isTicked);
  // Both calls use the state of this render: from unticked, the box becomes ticked and `onPress`
  // gets true.
  const flip = () => {
    setIsTicked(!isTicked);
    onPress?.(!isTicked);
  };
  return (
    <View style={styles.row}>
      <Pressable role="checkbox" aria-checked={isTicked} style={styles.box} onPress={flip}>
        <Animated.View
          style={[StyleSheet.absoluteFill, styles.filling, { opacity: scale, transform: [{ scale }] }]}
        >
          <View style={styles.tick} />
        </Animated.View>
      </Pressable>
      {textComponent}
    </View>
  );
};
