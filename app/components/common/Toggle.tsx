import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { deviceLocale } from '../../platform/deviceLocale';
import { Colors } from '../styles/Colors';
import type { AutomationProperties } from '../styles/testProperties';
import { useAnimatedSwitch } from './useAnimatedSwitch';

interface Props extends AutomationProperties {
  isOn: boolean;
  onToggle?: (isOn: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

const travel = deviceLocale.isRTL ? -12 : 12;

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
