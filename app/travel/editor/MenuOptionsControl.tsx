/*
 * Lays two layers over the view that holds it: an area that catches presses beside the menu, and
 * above it the options. It keeps no state and doesn't close itself after a choice, so the caller
 * has to stop rendering it. The outer layer fills the parent and no more, so a press outside the
 * parent doesn't reach `onClose`.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { noOutline } from '../../components/forms/inputBase';
import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';

interface Option {
  name: string;
  /**
   * Goes back to the caller on a press and is also the React key, so it must differ within one
   * menu.
   */
  id: number;
  isDestructive?: boolean;
}

interface Props {
  items: readonly Option[];
  onOptionSelected: (id: number) => void;
  /** A press beside the menu. */
  onClose: () => void;
  /** Where it stands in the view that holds it. */
  style?: StyleProp<ViewStyle>;
}

/** A small menu over what lies below it. */
export const MenuOptionsControl = ({ items, onOptionSelected, onClose, style }: Props) => (
  <>
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.around]}
      onPress={onClose}
    />
    <View role="menu" style={[styles.menu, style]}>
      {items.map(({ name, id, isDestructive }) => (
        <Touchable key={id} role="menuitem" style={styles.option} onPress={() => onOptionSelected(id)}>
          <Text color={isDestructive ? 'entryError' : undefined}>{name}</Text>
        </Touchable>
      ))}
    </View>
  </>
);

/**
 * The menu needs the higher `zIndex`; below `around`, its options would lose their presses to
 * `onClose`.
 */
const styles = StyleSheet.create({
  around: { zIndex: 1, ...noOutline },
  menu: {
    position: 'absolute',
    zIndex: 2,
    minWidth: 140,
    borderRadius: 8,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 10px rgba(0,0,0,0.35)',
  },
  option: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
});
