import { View } from 'react-native';

import type { PanelArea as PlatformArea } from './PanelArea.types';

/** A phone has only fingers. */
export const PanelArea: PlatformArea = ({ onWheelTurned: _wheel, onFocusMoved: _focus, ...view }) => (
  <View {...view} />
);
