import { StyleSheet, View } from 'react-native';

import { Text } from '../text/Text';
import { useErrorRef } from './FormScrollView';

interface Props {
  errorMessage?: string;
}

export const InputValidationErrorMessage = ({ errorMessage }: Props) => {
  const ref = useErrorRef();
  if (!errorMessage) return null;
  return (
    <View ref={ref}>
      <Text kind="error" role="alert" style={styles.text}>
        {errorMessage}
      </Text>
    </View>
  );
};

/** Up to the underline of the field above, and clear of the next one. */
const styles = StyleSheet.create({ text: { marginTop: -12, marginBottom: 8 } });
