/*
 * Renders one row of the drawer with an optional icon, a text of up to two lines and an optional
 * chevron that is a button of its own. The dashboard, settings, recipient and console entries all
 * go through it, so a change here reaches each of them. It has no state; highlight and handlers
 * come from the caller.
 */
import { type ImageStyle, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';

import type { Drawing } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { drawerStyles } from './drawerStyles';

export interface DrawerMenuItemProps {
  /**
   * Stem of the test identifiers: 'Inbox' gives mnuInbox, imgInbox and txtInbox.
   */
  id: string;
  text: string;
  onPress: () => void;
  icon?: Drawing;
  /**
   * Without it the icon is drawn at 18 by 18.
   */
  iconSize?: ImageStyle;
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
  chevron?: Drawing;
  /**
   * Runs in place of onPress when the chevron is hit, because the inner Pressable takes the touch.
   */
  onPressChevron?: () => void;
}

/**
 * Widens the touch area of the 30-point chevron cell to as much as 20 + 30 + 40 = 90 points.
 */
const chevronReach = { left: 20, right: 40 };

export const DrawerMenuItem = ({ id, text, icon: Icon, chevron: Chevron, ...props }: DrawerMenuItemProps) => (
  <Pressable
    {...testProperties(`mnu${id}`, true)}
    accessibilityRole="menuitem"
    style={[drawerStyles.row, props.isActive && drawerStyles.activeRow, props.style]}
    onPress={props.onPress}
  >
    <View {...testProperties(`img${id}`, true)} style={drawerStyles.iconCell}>
      {Icon ? <Icon style={props.iconSize ?? { width: 18, height: 18 }} /> : null}
    </View>
    <Text {...testProperties(`txt${id}`)} numberOfLines={2} style={drawerStyles.text}>
      {text}
    </Text>
    {Chevron ? (
      <Pressable
        {...testProperties(`mnu${id}Chevron`)}
        accessibilityRole="button"
        hitSlop={chevronReach}
        style={drawerStyles.chevron}
        onPress={props.onPressChevron}
      >
        <Chevron style={{ width: 14, height: 14 }} />
      </Pressable>
    ) : null}
  </Pressable>
);
