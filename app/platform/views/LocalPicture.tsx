import { Image, type ImageStyle, type StyleProp } from 'react-native';

import type { LocalPicture as PlatformPicture } from './LocalPicture.types';

export const LocalPicture: PlatformPicture = ({ style, ...properties }) => (
  <Image {...properties} resizeMode="contain" style={style as StyleProp<ImageStyle>} />
);
