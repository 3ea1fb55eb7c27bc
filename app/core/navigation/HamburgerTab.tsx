/*
 * Draws the tab button that opens the bottom drawer.
 */
import { Pressable } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { bottomDrawerController } from './bottomDrawerController';
import { tabButtonStyles } from './tabButtonStyles';

/**
 * The bare reference to slideUp works unbound because the controller reads a module variable, not
 * `this`. A press before a drawer is registered does nothing.
 */
export const HamburgerTab = () => (
  <Pressable
    {...testProperties('imgBottomNavHamburger')}
    accessibilityRole="button"
    style={({ pressed }) => [tabButtonStyles.tab, tabButtonStyles.last, pressed && tabButtonStyles.pressed]}
    onPress={bottomDrawerController.slideUp}
  >
    <SVGImageAssets.HamburgerIcon style={{ width: 20, height: 20 }} />
  </Pressable>
);
