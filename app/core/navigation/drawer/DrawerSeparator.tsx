/*
 * Draws a thin, stateless line between parts of the drawer.
 */
import { View } from 'react-native';

import { drawerStyles } from './drawerStyles';

export const DrawerSeparator = () => <View style={drawerStyles.separator} />;
