/*
 * Draws a title bar with a left slot, a centre title and a right slot, and optional content below
 * them on the same gradient. It holds no state: the back button calls `onPressBack`, or else
 * `goBack` of the navigation it was given.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { LinearGradient } from '../../platform/LinearGradient';
import { testProperties } from '../styles/testProperties';
import { BackButton } from './BackButton';
import { headerStyle } from './headerStyle';
import { navHeaderStyles } from './navHeaderStyles';

interface Props {
  title?: string;
  navigation?: Pick<ScreenNavigation, 'goBack'>;
  /**
   * Hides only the back button; `leftItem` is drawn either way, and before the button if both are
   * there.
   */
  isShowBntBack?: boolean;
  /** Takes the place of going back, for a screen that was opened from the map. */
  onPressBack?: () => void;
  leftItem?: ReactNode;
  rightItem?: ReactNode;
  /** Drawn under the row, on the same ground. */
  children?: ReactNode;
}

/** The title bar on the blue gradient. */
export const HeaderLine = memo(function HeaderLine(props: Props) {
  const { title = '', navigation, isShowBntBack = true, leftItem, rightItem, children } = props;
  // The default holds only while `onPressBack` is undefined. With neither it nor `navigation`, the
  // button is still drawn but a press does nothing.
  const { onPressBack = () => navigation?.goBack() } = props;
  return (
    <LinearGradient colors={headerStyle.linearGradientColor} style={headerStyle.linearGradient}>
      <View style={headerStyle.headerPadding}>
        <View style={headerStyle.textContainer}>
          <View style={headerStyle.leftIconContainer}>
            {leftItem}
            {isShowBntBack && (
              <BackButton
                lightArrow
                automationId="btnBack"
                style={navHeaderStyles.leftIcon}
                onPress={onPressBack}
              />
            )}
          </View>
          <View style={headerStyle.titleContainer}>
            <Text {...testProperties('txtEventFeedText')} style={headerStyle.titleText}>
              {title}
            </Text>
          </View>
          <View style={headerStyle.rightIconContainer}>{rightItem}</View>
        </View>
      </View>
      {children}
    </LinearGradient>
  );
});
