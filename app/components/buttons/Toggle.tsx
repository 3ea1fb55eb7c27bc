/*
 * Two on/off controls that share one kind of animation. `Toggle` keeps no choice of its own: it
 * draws `isOn` and moves when the caller passes the new value. `RoundCheckbox` keeps its tick
 * itself, flips at once on a press, and follows its caller when `value` changes. Both give their
 * boolean to `useAnimatedSwitch`, whose number drives the knob's shift in the one and the
 * filling's size and opacity in the other.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { deviceLocale } from '../../platform/device/deviceLocale';
import { animation } from '../../platform/views/animation';
import { Colors } from '../styles/Colors';
import { type AutomationProperties, testProperties } from '../styles/testProperties';

/** A value that follows a switch: 0 while it is off, 1 while it is on, in between for a moment. */
const useAnimatedSwitch = (isOn: boolean): Animated.Value => {
  // Made once and already at its goal, so a control that is mounted as on doesn't slide there
  // first.
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useLayoutEffect(() => {
    const slide = Animated.timing(position, { toValue: isOn ? 1 : 0, duration: 200, ...animation });
    slide.start();
    // Stops a slide that is overtaken by the next change or by unmounting. The next one starts
    // from the point reached, so quick presses don't make the picture jump.
    return () => slide.stop();
  }, [isOn, position]);
  return position;
};

interface Props extends AutomationProperties {
  isOn: boolean;
  /**
   * Gets the wished state, the opposite of `isOn`. Without it the switch takes no presses.
   */
  onToggle?: (isOn: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The track is 36 wide and the knob 24, which leaves 12 to go. `start` follows the writing
 * direction but a translation doesn't, hence the minus: from right to left the knob begins at the
 * right edge and moves 12 to the left.
 */
const travel = deviceLocale.isRTL ? -12 : 12;

/**
 * The halves keep their colours; the knob decides which is seen. Each half is 18 wide: in the off
 * state the knob covers all of `on` and leaves 12 of `off` in sight, in the on state the other way
 * round.
 */
const styles = StyleSheet.create({
  box: { width: 36, height: 48, justifyContent: 'center' },
  track: { width: 36, height: 16, flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1, height: 16 },
  on: { borderStartStartRadius: 8, borderEndStartRadius: 8, backgroundColor: Colors.buttonTextColor },
  off: { borderStartEndRadius: 8, borderEndEndRadius: 8, backgroundColor: Colors.entryPlaceHolder },
  knob: {
    position: 'absolute',
    start: 0,
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 3px rgba(0,0,0,0.3)',
  },
});

/** A switch that shows what its caller says; a press only asks for the other state. */
export const Toggle = ({ isOn, onToggle, disabled = false, style, ...automation }: Props) => {
  const position = useAnimatedSwitch(isOn);
  // At 0.5, half way, the knob stands 6 from its start, or -6 from right to left.
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, travel] });
  return (
    <View style={[styles.box, style]}>
      <Pressable
        {...automation}
        role="switch"
        aria-checked={isOn}
        disabled={disabled || !onToggle}
        hitSlop={20}
        style={styles.track}
        onPress={() => onToggle?.(!isOn)}
      >
        <View style={[styles.half, styles.on]} />
        <View style={[styles.half, styles.off]} />
        <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
      </Pressable>
    </View>
  );
};

const size = 25;

const roundCheckboxStyles = StyleSheet.create({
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

interface RoundCheckboxProps {
  /** What is ticked, for a screen reader. */
  label: string;
  id?: string;
  value?: boolean;
  onPress?: (isTicked: boolean) => void;
  textComponent?: ReactNode;
}

export const RoundCheckbox = ({ label, id, value = false, onPress, textComponent }: RoundCheckboxProps) => {
  // The last `value` the caller gave, kept to notice a change; the tick is drawn from `isTicked`.
  const [given, setGiven] = useState(value);
  const [isTicked, setIsTicked] = useState(value);
  // Setting state while rendering makes React draw again before the outdated tick is seen. `given`
  // has to be set along with it, or the condition would stay true and the rendering never end. A
  // `value` that stays the same doesn't undo a press: with false throughout, a pressed box remains
  // ticked.
  if (given !== value) {
    setGiven(value);
    setIsTicked(value);
  }
  const scale = useAnimatedSwitch(isTicked);
  // `isTicked` is still that of the current drawing in both lines, so the caller is told the same
  // state that is set here.
  const flip = () => {
    setIsTicked(!isTicked);
    onPress?.(!isTicked);
  };
  return (
    <View style={roundCheckboxStyles.row}>
      <Pressable
        {...(id ? testProperties(id, { label }) : { 'aria-label': label })}
        role="checkbox"
        aria-checked={isTicked}
        hitSlop={12}
        style={roundCheckboxStyles.box}
        onPress={flip}
      >
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            roundCheckboxStyles.filling,
            { opacity: scale, transform: [{ scale }] },
          ]}
        >
          <View style={roundCheckboxStyles.tick} />
        </Animated.View>
      </Pressable>
      {textComponent}
    </View>
  );
};
