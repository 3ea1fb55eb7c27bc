import type { ReactNode } from 'react';
import {
  Modal,
  type ModalProps,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { noOutline } from '../forms/inputBase';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Padding } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';

interface TransparentModalProps extends Pick<ModalProps, 'animationType' | 'onShow'> {
  visible?: boolean;
  children: ReactNode;
}

/** A layer over the whole screen, system bars included. The hardware back button doesn't close it. */
export const TransparentModal = ({ visible = true, ...props }: TransparentModalProps) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent visible={visible} {...props} />
);

interface Props {
  onClose?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.5)', ...noOutline },
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Padding.Regular,
    pointerEvents: 'box-none',
  },
});

/** Fades in over the dimmed screen for as long as it is mounted; a press beside the content closes it. */
export const CustomModal = ({ onClose, children, style, automationId = 'Common' }: Props) => {
  const { top, bottom } = useWindowInsets();
  return (
    <TransparentModal animationType="fade">
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.dimmed]}
          onPress={() => onClose?.()}
        />
        <View {...testProperties(`con${automationId}Modal`)} style={[styles.container, style]}>
          {children}
        </View>
      </View>
    </TransparentModal>
  );
};
