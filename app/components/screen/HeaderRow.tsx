import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { headerHeight, ScreenDimension } from '../styles/sizes';

interface Props {
  /** A back arrow, a cross or a word. */
  start?: ReactNode;
  /** The title. */
  children?: ReactNode;
  end?: ReactNode;
  /** What they hold: a word is never broken, the title gives way; a link may take two lines. */
  sides?: 'icons' | 'words' | 'links';
}

/** Way back, title and action of a page on one line. Both sides grow alike, so the title stands in the middle. */
export const HeaderRow = ({ start, children, end, sides = 'icons' }: Props) => {
  const width = styles[sides];
  return (
    <View style={styles.row}>
      <View style={[styles.side, width]}>{start}</View>
      <View style={styles.title}>{children}</View>
      <View style={[styles.side, styles.end, width]}>{end}</View>
    </View>
  );
};

/** Below this width the longest words leave the title no room in the middle: it moves aside. */
const narrowScreen = 400;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: headerHeight },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  /** As wide as high: an icon and its distances. */
  icons: { minWidth: headerHeight },
  links: { minWidth: '30%' },
  words:
    ScreenDimension.ScreenWidth < narrowScreen
      ? { flexBasis: 'auto', flexShrink: 0, minWidth: '24%' }
      : { minWidth: '33%' },
  title: { flexShrink: 1, alignItems: 'center' },
});
