import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { Text } from '../text/Text';

interface Props {
  title?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  automationId?: string;
}

/** A card with a coloured header, for the content of a modal. */
export const ModalContainer = (props: Props) => {
  const { title, style, children, titleStyle, automationId = 'Common' } = props;
  return (
    <View style={[styles.card, style]}>
      <View style={styles.header}>
        <Text kind="band" id={`txt${automationId}ModalHeader`} style={titleStyle}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { minWidth: '100%', overflow: 'hidden', borderRadius: 10, boxShadow: '0px 5px 8px rgba(0,0,0,0.4)' },
  header: {
    minHeight: 45,
    justifyContent: 'center',
    padding: Padding.XSmall,
    backgroundColor: Colors.modalHeaderBackground,
  },
  content: { flexShrink: 1, padding: Padding.Regular, backgroundColor: Colors.white },
});
