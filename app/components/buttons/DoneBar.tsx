import { StyleSheet, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { Button } from './Button';

export interface DoneBarProps {
  automationId: string;
  text: string;
  isDisabled?: boolean;
  handlePress: () => void;
}

/** The one action of a screen, over its whole width at the bottom. */
export const DoneBar = (props: DoneBarProps) => (
  <View style={styles.bar}>
    <Button {...props} buttonStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    padding: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  button: { marginTop: 0 },
});
