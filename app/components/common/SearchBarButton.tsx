import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';

import type { Drawing } from '../styles/drawing';
import type { AutomationProperties } from '../styles/testProperties';
import { customSearchBarStyle } from './customSearchBarStyle';

interface Props {
  automation: AutomationProperties;
  icon: Drawing;
  iconAutomation?: AutomationProperties;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export const SearchBarButton = ({ automation, icon: Icon, iconAutomation, style, onPress }: Props) => (
  <TouchableOpacity
    {...automation}
    role="button"
    style={[customSearchBarStyle.button, style]}
    onPress={() => onPress?.()}
  >
    <Icon {...iconAutomation} style={customSearchBarStyle.icon} />
  </TouchableOpacity>
);
