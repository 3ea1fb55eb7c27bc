/*
 * An arrow that can be pressed, dark or white. It doesn't navigate by itself: a press calls
 * `onPress`, and without one nothing happens.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';

import { Padding } from '../styles/Padding';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { navHeaderStyles } from './navHeaderStyles';

interface Props {
  /** A white arrow, for dark headers. */
  lightArrow?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Goes into both ids: the default gives `btnCommonBack` for the button and `imgCommonBack` for
   * the arrow.
   */
  automationId?: string;
}

/**
 * Stands before the caller's `style`, which can therefore replace the padding.
 */
const styles = StyleSheet.create({ inset: { padding: Padding.Medium } });

export const BackButton = ({ lightArrow = false, onPress, style, automationId = 'Common' }: Props) => {
  const Icon = lightArrow ? SVGImageAssets.NavBackIconWhite : SVGImageAssets.NavBackIcon;
  return (
    <TouchableOpacity
      {...testProperties(`btn${automationId}Back`, true)}
      role="button"
      hitSlop={navHeaderStyles.hitSlop}
      style={[styles.inset, style]}
      onPress={() => onPress?.()}
    >
      <Icon {...testProperties(`img${automationId}Back`)} />
    </TouchableOpacity>
  );
};
