import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { SOSCard } from '../shared/SOSCard';

/** The SOS on a page of its own. */
export const SOSScreen = () => (
  <View style={styles.page}>
    <SOSCard isItsTurn />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: Colors.dashboardBackground },
});
