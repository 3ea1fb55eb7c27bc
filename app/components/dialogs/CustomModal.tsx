import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { animation } from '../../platform/views/animation';
import { noOutline } from '../forms/inputBase';
import { Portal } from '../screen/Portal';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Padding } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';

interface Props {
  onClose?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
}

const fadeMs = 200;

const useFadeIn = (): Animated.Value => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(
    () => Animated.timing(opacity, { toValue: 1, duration: fadeMs, ...animation }).start(),
    [opacity],
  );
  return opacity;
};

/** Fades in over the dimmed screen for as long as it is mounted; a press beside the content closes it. */
export const CustomModal = ({ onClose, children, style, automationId = 'Common' }: Props) => {
  const { top, bottom } = useWindowInsets();
  const opacity = useFadeIn();
  return (
    <Portal onDismiss={onClose}>
      <Animated.View style={[styles.screen, { paddingTop: top, paddingBottom: bottom, opacity }]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, noOutline]}
          onPress={() => onClose?.()}
        />
        <View {...testProperties(`con${automationId}Modal`)} style={[styles.container, style]}>
          {children}
        </View>
      </Animated.View>
    </Portal>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Padding.Regular,
    pointerEvents: 'box-none',
  },
});
