import { Children, type PropsWithChildren } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ScreenDimension } from '../../components/styles/sizes';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

export interface DrawerMenuItemProps {
  id: string;
  text: string;
  onPress: () => void;
  icon?: Drawing;
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Opens and closes the entries that belong to this one. */
  chevron?: Drawing;
  isExpanded?: boolean;
  onPressChevron?: () => void;
}

const chevronReach = { left: 20, right: 40 };

/** The place where the person is: a browser has a word of its own for it. */
const markCurrent = (isActive = false): object => ({
  accessibilityState: { selected: isActive },
  'aria-current': isActive ? 'page' : undefined,
});

export const DrawerMenuItem = ({ id, text, icon: Icon, chevron: Chevron, ...props }: DrawerMenuItemProps) => (
  <View style={[styles.row, props.isActive && styles.activeRow, props.style]}>
    <Pressable
      {...testProperties(`mnu${id}`, true)}
      role="button"
      {...markCurrent(props.isActive)}
      style={styles.entry}
      onPress={props.onPress}
    >
      <View {...testProperties(`img${id}`, true)} style={styles.iconCell}>
        {Icon ? <Icon style={styles.icon} /> : null}
      </View>
      <Text id={`txt${id}`} color="drawerText" numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Pressable>
    {Chevron ? (
      <Pressable
        {...testProperties(`mnu${id}Chevron`, { label: text })}
        role="button"
        aria-expanded={props.isExpanded}
        hitSlop={chevronReach}
        style={styles.chevron}
        onPress={props.onPressChevron}
      >
        <Chevron style={styles.chevronIcon} />
      </Pressable>
    ) : null}
  </View>
);

/** Entries that belong together, after a line. */
export const DrawerGroup = ({ children }: PropsWithChildren) =>
  Children.count(children) > 0 ? (
    <>
      <View style={styles.separator} />
      {children}
    </>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', minHeight: 52 },
  activeRow: { backgroundColor: '#1e272e' },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  // Of the window, not of the entry: a chevron beside it moves no text.
  iconCell: { width: 0.08 * ScreenDimension.ScreenWidth, alignItems: 'center' },
  icon: { width: 18, height: 18 },
  text: { flex: 1, marginStart: 20 },
  chevron: { width: 30, marginEnd: 16, alignItems: 'center', justifyContent: 'center' },
  chevronIcon: { width: 14, height: 14 },
  separator: { width: '65%', height: 1, marginStart: '15%', marginVertical: 25, backgroundColor: '#54585c' },
});
