import { StyleSheet, Text, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { face, FontSize } from '../text/FontFamily';

const styles = StyleSheet.create({
  /** Up to the underline of the field above. */
  box: { marginTop: -12 },
  text: { color: Colors.fireButtonColor, ...face.regular, fontSize: FontSize.Small },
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
