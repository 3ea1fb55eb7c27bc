import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

interface Props {
  title?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  automationId?: string;
}

const styles = StyleSheet.create({
  card: { minWidth: '100%', overflow: 'hidden', borderRadius: 10, boxShadow: '0px 5px 8px rgba(0,0,0,0.4)' },
  header: {
    width: '100%',
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.modalHeaderBackground,
  },
  title: {
    color: Colors.white,
    ...face.bold,
    fontSize: FontSize.Medium,
    lineHeight: 23.5,
    textAlign: 'center',
  },
  content: {
    overflow: 'hidden',
    padding: Padding.Regular,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: Colors.white,
  },
});

/** A card with a coloured header, for the content of a modal. */
export const ModalContainer = (props: Props) => {
  const { title, style, children, titleStyle, automationId = 'Common' } = props;
  return (
    <View style={[styles.card, style]}>
      <View style={styles.header}>
        <Text {...testProperties(`txt${automationId}ModalHeader`)} style={[styles.title, titleStyle]}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
};
