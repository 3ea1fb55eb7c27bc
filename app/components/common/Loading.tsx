import { ActivityIndicator, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { testProperties } from '../styles/testProperties';

/** Fills its place while there is nothing to show yet. */
export const Loading = () => (
  <View style={commonLayoutStyle.parentContainer}>
    <ActivityIndicator {...testProperties('loadingIndicator')} size="large" color={Colors.indicatorColor} />
  </View>
);
