import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';

export const viewFileStyle = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.dashboardBackground },
  title: { flex: 1 },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 56 },
});
