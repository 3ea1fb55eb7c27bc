/*
 * Lays out the top bar of the drawer with the logo, the application name worked out from the
 * configured brand, and a close button. It keeps no state: pressing the cross only calls onClose.
 * A long name stays on one line and shrinks to fit, and the cross takes touches up to 16 points
 * outside its own bounds.
 */
import { Pressable, Text, View } from 'react-native';

import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { AppConfig } from '../../config/AppConfig';
import { getApplicationName } from '../../config/getApplicationName';
import { drawerStyles } from './drawerStyles';

export const DrawerHeader = ({ onClose }: { onClose: () => void }) => (
  <View style={drawerStyles.header}>
    <SVGImageAssets.BottomDrawer.Logo style={drawerStyles.logo} />
    <Text
      {...testProperties('mnuHeading')}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={drawerStyles.heading}
    >
      {getApplicationName(AppConfig.Brand)}
    </Text>
    <Pressable
      {...testProperties('mnuCloseButton')}
      accessibilityRole="button"
      hitSlop={16}
      style={drawerStyles.closeButton}
      onPress={onClose}
    >
      <SVGImageAssets.BottomDrawer.Close style={drawerStyles.close} />
    </Pressable>
  </View>
);
