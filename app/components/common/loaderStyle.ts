import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';

export const loaderStyle = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'center',
    padding: 40,
    backgroundColor: Colors.loaderBackgroundColor,
  },
});
