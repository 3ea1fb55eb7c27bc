import { StyleSheet, View } from 'react-native';

import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  /** What the person can do meanwhile. */
  hint?: string;
}

/** The location is allowed and switched on, and yet the phone doesn't know where it is. The search goes on. */
export const PositionNotFound = ({ hint = localeStrings.stillLookingText }: Props) => (
  <View role="alert" aria-live="polite" style={styles.card}>
    <View style={styles.texts}>
      <Text kind="label" id="txtPositionNotFound">
        {localeStrings.locationNotDetectedText}
      </Text>
      <Text kind="detail" id="txtPositionNotFoundDescription">
        {hint}
      </Text>
    </View>
    <Spinner color={Colors.primary} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
  },
  texts: { flex: 1, gap: 4 },
});
