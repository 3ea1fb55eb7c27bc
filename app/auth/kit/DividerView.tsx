/*
 * Draws the thin line under a field, grey or in the error colour.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { applicationInfo } from '../../platform/applicationInfo';

/** The line under a field. */
export const DividerView = ({ isError }: { isError?: boolean }) => (
  <View style={[styles.line, isError === true && styles.error]} />
);

/**
 * The error style stands last in the array above, so its colour replaces the grey.
 */
const styles = StyleSheet.create({
  line: {
    marginTop: applicationInfo.os === 'ios' ? 10 : 5,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayEntryBase,
  },
  error: { borderBottomColor: Colors.entryError },
});
