import { StyleSheet } from 'react-native';

/** The banner of a running emergency. The root keeps its place at the top of the window, and its ground. */
export const sosBannerStyle = StyleSheet.create({
  offlineContainer: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
});
