import { View } from 'react-native';

import type { LeftToRightView as PlatformView } from './LeftToRightView.types';

export const LeftToRightView: PlatformView = ({ style, ...props }) => (
  <View {...props} style={[{ direction: 'ltr' }, style]} />
);
