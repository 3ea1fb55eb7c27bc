/*
 * Draws the top bar with a back button, unless the caller hides it; what going back means is up to
 * the caller.
 */
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { loginHeaderStyle } from '../../components/common/loginHeaderStyle';
import { navHeaderStyles } from '../../components/common/navHeaderStyles';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';

interface Props {
  shouldHideBackButton?: boolean;
  /**
   * Stands before the bar's own style in the array, so the bar's own values win where both set
   * one.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Without it the button still shows, but a press does nothing.
   */
  onBackPress?: () => void;
}

/** The bar at the top of the sign-in screens. */
export const LoginHeaderView = ({ shouldHideBackButton = false, style, onBackPress }: Props) => (
  <View style={[style, loginHeaderStyle.loginHeader]}>
    {shouldHideBackButton ? null : (
      <TouchableOpacity
        {...testProperties('btnBackButton', true)}
        role="button"
        hitSlop={navHeaderStyles.hitSlop}
        onPress={() => onBackPress?.()}
      >
        <SVGImageAssets.NavBackIcon {...testProperties('iconBackButton')} />
      </TouchableOpacity>
    )}
  </View>
);
