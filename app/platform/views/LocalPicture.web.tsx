import { type ImageURISource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { LocalPicture as PlatformPicture } from './LocalPicture.types';

/** A plain background: the library's own picture is three elements, fetched twice and measured after each layout. */
export const LocalPicture: PlatformPicture = ({ source, style, ...properties }) => {
  const { uri, width, height } = source as ImageURISource;
  const picture = { width, height, backgroundImage: `url("${uri}")` } as ViewStyle;
  const role = properties.accessibilityLabel ? 'img' : undefined;
  return <View {...properties} role={role} style={[styles.whole, picture, style as StyleProp<ViewStyle>]} />;
};

const whole = { backgroundPosition: 'center', backgroundRepeat: 'no-repeat', backgroundSize: 'contain' };

const styles = StyleSheet.create({ whole: whole as unknown as ViewStyle });
