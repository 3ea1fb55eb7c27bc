import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { WebView } from '../../platform/views/WebView';

/** A page that nobody sees. It loads and runs its scripts all the same. */
export const HiddenWebView = (props: ComponentProps<typeof WebView>) => (
  <View {...testProperties('conSignOutModal', true)} aria-hidden pointerEvents="none" style={styles.hidden}>
    <WebView softwareDrawing {...props} />
  </View>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
