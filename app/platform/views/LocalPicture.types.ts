import type { ComponentType } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';

export interface LocalPictureProps {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle | ViewStyle>;
  /** What a screen reader says. A picture without it is an ornament. */
  accessibilityLabel?: string;
}

/** A bundled picture, whole and in its proportions. It has its natural size unless the style says otherwise. */
export type LocalPicture = ComponentType<LocalPictureProps>;
