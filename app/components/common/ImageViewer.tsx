/*
 * Loads a picture and lets gestures on the surrounding area move and scale it. The zoom object
 * owns the gesture handlers and the transform, and the view reports its place on the page to it
 * after each layout.
 */
import { useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { useRemotePicture } from '../../platform/useRemotePicture';
import { testProperties } from '../styles/testProperties';
import { createZoom } from './createZoom';
import type { FileViewerProps } from './FileViewerProps';

/** A picture to zoom and drag. One that can't be loaded leaves the view empty. */
export const ImageViewer = ({ url, headers }: FileViewerProps) => {
  const source = useRemotePicture(url, headers);
  const area = useRef<View>(null);
  // `createZoom` is passed uncalled, so it runs for the first render only and the zoom survives
  // later ones, such as the one that brings the loaded picture.
  const [{ panHandlers, transform, setFrame }] = useState(createZoom);
  // The layout event tells the position within the parent only, hence the separate measuring for
  // `pageX` and `pageY`.
  const measure = () =>
    area.current?.measure((_x, _y, width, height, pageX, pageY) => setFrame({ width, height, pageX, pageY }));
  return (
    <View
      {...testProperties('ImageViewer')}
      ref={area}
      style={styles.area}
      onLayout={measure}
      {...panHandlers}
    >
      <Animated.View style={[styles.picture, { transform }]}>
        {source && <Image source={source} resizeMode="contain" style={styles.picture} />}
      </Animated.View>
    </View>
  );
};

/** Else a browser zooms the whole page. */
const ownGestures = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', ...ownGestures },
  picture: { width: '100%', height: '100%' },
});
