import type { ComponentType } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { Image } from 'react-native';

import { pictureSource } from '../../platform/pictureSource';
import type { AutomationProperties } from './testProperties';

export interface DrawingProps extends AutomationProperties {
  style?: StyleProp<ImageStyle | ViewStyle>;
  width?: number;
  height?: number;
}

/** A picture of the kit. It has its natural size unless told otherwise, and keeps its proportions. */
export type Drawing = ComponentType<DrawingProps>;

/** `load` requires the file, so that only pictures that are shown are ever looked up. */
export const drawing = (load: () => ImageSourcePropType): Drawing => {
  let source: ImageSourcePropType | undefined;
  const Picture = ({ style, width, height, ...automation }: DrawingProps) => {
    source ??= pictureSource(load());
    const size = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) };
    return (
      <Image
        {...automation}
        source={source}
        resizeMode="contain"
        style={[size, style as StyleProp<ImageStyle>]}
      />
    );
  };
  return Picture;
};
