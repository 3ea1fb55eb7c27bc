import { View, type ViewProps } from 'react-native';

import type { LeftToRightView as PlatformView } from './LeftToRightView.types';

const direction = { dir: 'ltr' } as ViewProps;

export const LeftToRightView: PlatformView = (props) => <View {...direction} {...props} />;
