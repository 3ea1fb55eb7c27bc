import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface CustomSearchBarProps {
  automationId?: string;

  /** What the bar shows; a change of it replaces what was typed. */
  searchText?: string;
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  textStyle?: StyleProp<TextStyle>;
  /** False makes the text a button: see `onSearchBarPress`. */
  searchEditable?: boolean;
  searchAutoFocus?: boolean;

  onSearchPress?: () => void;
  onSearchBarPress?: () => void;
  onPressIn?: () => void;
  onChangeSearchText?: (text: string) => void;
  onSubmitEditing?: () => void;
  onClear?: () => void;
  onCurrentLocationPress?: () => void;
  onFilterButtonPress?: () => void;

  showClearButton?: boolean;
  showMyCurrentLocationButton?: boolean;
  /** A button that only changes its own look; `showSquareFilterIcon` is the one that opens a filter. */
  showFilterIcon?: boolean;
  showSquareFilterIcon?: boolean;
  showDivider?: boolean;

  backgroundColor?: ColorValue;
  borderColor?: ColorValue;
  outerColor?: ColorValue;
  locationButtonBorderColor?: ColorValue;
  /** For the location and filter buttons. */
  buttonStyle?: StyleProp<ViewStyle>;
  customSearchStyle?: StyleProp<ViewStyle>;
}
