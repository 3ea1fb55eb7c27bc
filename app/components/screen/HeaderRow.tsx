import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { headerHeight } from '../styles/sizes';

interface Props {
  /** A back arrow, a cross or a word. */
  start?: ReactNode;
  /** The title. */
  children?: ReactNode;
  end?: ReactNode;
  /** A side holds words: both are wider then. */
  hasWords?: boolean;
}

/** Way back, title and action of a page on one line. Both sides grow alike, so the title stands in the middle. */
export const HeaderRow = ({ start, children, end, hasWords = false }: Props) => {
  const width = hasWords ? styles.words : styles.icon;
  return (
    <View style={styles.row}>
      <View style={[styles.side, width]}>{start}</View>
      <View style={styles.title}>{children}</View>
      <View style={[styles.side, styles.end, width]}>{end}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: headerHeight },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  /** As wide as high: an icon and its distances. */
  icon: { minWidth: headerHeight },
  words: { minWidth: '30%' },
  title: { flexShrink: 1, alignItems: 'center' },
});
