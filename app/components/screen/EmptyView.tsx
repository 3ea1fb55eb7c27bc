import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import type { Drawing } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';

interface Props {
  /** The end of the automation ids. */
  automationId: string;
  /** The whole id of the only text, where it doesn't follow the name. */
  textId?: string;
  picture?: Drawing;
  title?: string;
  text?: string;
  /** What a person can do about it. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** In a lower window the words and the button need the room of the picture. */
const leastForPicture = 620;

/** Takes the place of a list or screen that has nothing to show, and says why. */
export const EmptyView = ({
  automationId: id,
  textId,
  picture: Picture,
  title,
  text,
  children,
  style,
}: Props) => {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.page, style]}>
      {Picture && height >= leastForPicture && <Picture {...testProperties(`img${id}`)} />}
      {!!title && (
        <Text kind="display" id={textId ?? `txt${id}Title`} style={styles.title}>
          {title}
        </Text>
      )}
      {!!text && (
        <Text id={textId ?? `txt${id}Description`} color="labelBlackRegular" style={styles.text}>
          {text}
        </Text>
      )}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 38 },
  title: { marginTop: 32, textAlign: 'center' },
  text: { marginTop: 12, lineHeight: 22, textAlign: 'center' },
});
