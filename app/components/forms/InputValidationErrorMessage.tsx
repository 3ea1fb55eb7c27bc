import { StyleSheet, Text, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontFamily, FontSize } from '../styles/FontFamily';

const styles = StyleSheet.create({
  /** Up to the underline of the field above. */
  box: { marginTop: -12 },
  text: { color: Colors.fireButtonColor, fontFamily: FontFamily.LATO_REGULAR, fontSize: FontSize.Small },
});

interface Props {
  errorMessage?: string;
}

export const InputValidationErrorMessage = ({ errorMessage }: Props) =>
  errorMessage ? (
    <View role="alert" aria-live="polite" style={styles.box}>
      <Text style={styles.text}>{errorMessage}</Text>
    </View>
  ) : null;
