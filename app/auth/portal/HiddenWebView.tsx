import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { WebView } from '../../platform/views/WebView';

interface Props extends Omit<ComponentProps<typeof WebView>, 'testID'> {
  automationId: string;
}

/** A page that nobody sees. It loads and runs its scripts all the same. */
export const HiddenWebView = ({ automationId, ...props }: Props) => (
  <View {...testProperties('conSignOutModal', true)} aria-hidden pointerEvents="none" style={styles.hidden}>
    <WebView softwareDrawing testID={testProperties(automationId).testID ?? ''} {...props} />
  </View>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
