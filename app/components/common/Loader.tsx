/*
 * Shows a spinner in a modal window above the screen for as long as the caller keeps `visible`
 * true.
 */
import { ActivityIndicator, Modal, StatusBar, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { loaderStyle } from './loaderStyle';

interface Props {
  visible: boolean;
  transparent?: boolean;
}

/** Covers the screen while it waits for the service. */
export const Loader = ({ visible, transparent = true }: Props) => {
  // Nothing stays mounted while hidden, so the modal and its status bar setting go away together.
  if (!visible) return null;
  return (
    <Modal visible transparent={transparent} statusBarTranslucent navigationBarTranslucent>
      <StatusBar hidden={false} barStyle="dark-content" />
      <View {...testProperties('imgLoading')} style={loaderStyle.container}>
        <ActivityIndicator size="large" color={Colors.loaderColor} />
      </View>
    </Modal>
  );
};
