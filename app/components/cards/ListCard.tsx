/*
 * A card of up to three layers: a header band with title and optional icon, a list made from the
 * children, and a footer if the caller passes one. `ListCard` draws no footer by itself;
 * `ListCardFooter` is a full button that a caller can hand over as `footer`. Neither keeps state,
 * so rows and presses are the caller's business.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import type { Drawing } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';

interface Props {
  /**
   * Without it the outer view gets no automation properties; the parts within still have theirs.
   */
  id?: string;
  title: string;
  icon?: Drawing;
  /** Automation ids of the header row, its icon, its title and the list. */
  ids: readonly [header: string, icon: string, title: string, list: string];
  children: ReactNode;
  /** Of the list. */
  listStyle?: StyleProp<ViewStyle>;
  /** The way to all there is. */
  footer?: ReactNode;
}

/** A card with a short list below its name. */
export const ListCard = ({ id, title, icon: Icon, ids, children, listStyle, footer }: Props) => {
  // The order counts: all four are plain strings, so two that are swapped pass the type check.
  const [headerId, iconId, titleId, listId] = ids;
  return (
    <View {...(id ? testProperties(id, true) : undefined)} style={styles.card}>
      <View {...testProperties(headerId, true)} style={styles.header}>
        {Icon && <Icon {...testProperties(iconId)} style={styles.icon} />}
        <Text kind="band" id={titleId}>
          {title}
        </Text>
      </View>
      <View {...testProperties(listId, true)} style={listStyle}>
        {children}
      </View>
      {footer}
    </View>
  );
};

interface FooterProps {
  id: string;
  text: string;
  /**
   * Stops the presses and changes the ground: `disabled` comes after `footer` in the style array,
   * so its colour wins.
   */
  isDisabled?: boolean;
  onPress: () => void;
}

export const ListCardFooter = ({ id, text, isDisabled = false, onPress }: FooterProps) => (
  <Touchable
    {...testProperties(id, true)}
    role="button"
    disabled={isDisabled}
    style={[styles.footer, isDisabled && styles.disabled]}
    onPress={onPress}
  >
    <Text kind="button" id="txtRecentAlertsViewAll">
      {text}
    </Text>
  </Touchable>
);

/**
 * `as const` keeps the literal types; as mere strings the values would not fit the style types
 * where this is spread.
 */
const bar = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `overflow` cuts the square corners of header and footer to the card's radius of 10.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 10, backgroundColor: Colors.white },
  header: { ...bar, flexDirection: 'row', minHeight: 43, backgroundColor: Colors.modalHeaderBackground },
  icon: { width: 20, height: 20, marginEnd: 8 },
  footer: { ...bar, minHeight: 48, backgroundColor: Colors.primary },
  disabled: { backgroundColor: '#98B8DC' },
});
