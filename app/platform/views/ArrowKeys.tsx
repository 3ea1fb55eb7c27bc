import { View } from 'react-native';

import type { ArrowKeys as PlatformArrowKeys, ArrowKeysMember } from './ArrowKeys.types';

/** The system goes from control to control by itself. */
export const ArrowKeys: PlatformArrowKeys = ({ columns: _columns, ...view }) => <View {...view} />;

export const arrowKeysMember: ArrowKeysMember = {};
