import { StyleSheet } from 'react-native';

import { Text } from '../text/Text';

interface Props {
  errorMessage?: string;
}

export const InputValidationErrorMessage = ({ errorMessage }: Props) =>
  errorMessage ? (
    <Text kind="error" role="alert" aria-live="polite" style={styles.text}>
      {errorMessage}
    </Text>
  ) : null;

/** Up to the underline of the field above, and clear of the next one. */
const styles = StyleSheet.create({ text: { marginTop: -12, marginBottom: 8 } });
