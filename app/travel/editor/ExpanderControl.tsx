/*
 * Draws a card whose header stays in view while its body is mounted only when the card is open.
 * Whether it is open is the caller's state: it comes in as `shouldCollapse` and changes through
 * `handleExpandCollapse`, while the card itself keeps just the flags of its menu and its question.
 * Deleting goes from the menu to the dialog and from there to `confirm`, which calls
 * `handleDeleteSegment`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { deletePartDialog } from './itineraryDialogs';
import { MenuOptionsControl } from './MenuOptionsControl';

interface Props {
  label: string;
  logo: ReactNode;
  shouldCollapse: boolean;
  handleExpandCollapse: () => void;
  /** Without it the card has no menu. */
  handleDeleteSegment?: () => void;
  readonly?: boolean;
  children: ReactNode;
}

/**
 * A function, so that the label is read from `localeStrings` at each render and not once when the
 * module loads.
 */
const getMenuOptionItems = () => [{ name: localeStrings.delete, id: 1, isDestructive: true }];

/**
 * Widens the touch area of both header buttons without moving anything: an icon 24 wide would
 * answer over 12 + 24 + 12 = 48.
 */
const reach = { top: 12, bottom: 12, left: 12, right: 12 };

/** A part of a trip, which can be folded to its title. */
export const ExpanderControl = (props: Props) => {
  const { label, logo, shouldCollapse, handleExpandCollapse, handleDeleteSegment, children } = props;
  // Stays true while the dialog asks, so dropping the question leads back to the open menu;
  // `confirm` lowers both flags.
  const [isMenuShown, setIsMenuShown] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  // Button and menu share this condition, so folding the card takes both away. A `readonly` that
  // is left out counts as false.
  const hasMenu = !shouldCollapse && !props.readonly && handleDeleteSegment !== undefined;
  // The flags go down before the handler runs, since the handler may take this card off the
  // screen.
  const confirm = () => {
    setIsAsking(false);
    setIsMenuShown(false);
    handleDeleteSegment?.();
  };
  const Arrow = shouldCollapse ? SVGImageAssets.DropdownArrow : SVGImageAssets.UpArrow;
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.logo}>{logo}</View>
        <Text kind="strong" role="heading" style={styles.title}>
          {label}
        </Text>
        {hasMenu && (
          <Touchable
            {...testProperties('showMenuButtonTouchableOp', {
              isGroup: true,
              label: localeStrings.optionsTextCaps,
            })}
            role="button"
            aria-expanded={isMenuShown}
            hitSlop={reach}
            onPress={() => setIsMenuShown(!isMenuShown)}
          >
            <SVGImageAssets.MenuDotsBlue />
          </Touchable>
        )}
        <Touchable
          {...testProperties('showDropArrow', { isGroup: true, label })}
          role="button"
          aria-expanded={!shouldCollapse}
          hitSlop={reach}
          onPress={handleExpandCollapse}
        >
          <Arrow />
        </Touchable>
      </View>
      {!shouldCollapse && <View style={styles.body}>{children}</View>}
      {hasMenu && isMenuShown && (
        <MenuOptionsControl
          items={getMenuOptionItems()}
          style={styles.menu}
          onOptionSelected={() => setIsAsking(true)}
          onClose={() => setIsMenuShown(false)}
        />
      )}
      <AlertDialog visible={isAsking} {...deletePartDialog(label, confirm, () => setIsAsking(false))} />
    </View>
  );
};

/**
 * The menu's `top: 44` counts from the top edge of the card, so it starts 8 above the lower edge
 * of a header of the minimum height 52. `end` follows the writing direction, which `right` would
 * not.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: Margin.Medium,
    marginHorizontal: Margin.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 6px rgba(0,0,0,0.2)',
  },
  header: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Margin.Medium,
    paddingHorizontal: Padding.Medium,
  },
  logo: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
  body: { paddingHorizontal: Padding.Medium, paddingBottom: Padding.Medium },
  menu: { top: 44, end: 44 },
});
