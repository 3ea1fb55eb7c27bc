import { ActivityIndicator, Modal, StatusBar, StyleSheet, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { testProperties } from '../styles/testProperties';

/** Fills its place while there is nothing to show yet. */
export const Loading = () => (
  <View style={commonLayoutStyle.parentContainer}>
    <ActivityIndicator {...testProperties('loadingIndicator')} size="large" color={Colors.indicatorColor} />
  </View>
);

interface Props {
  visible: boolean;
  transparent?: boolean;
}

/** Covers the screen while it waits for the service. */
export const Loader = ({ visible, transparent = true }: Props) => {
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

const loaderStyle = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'center',
    padding: 40,
    backgroundColor: Colors.loaderBackgroundColor,
  },
});
