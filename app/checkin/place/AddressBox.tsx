import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Colors } from '../../components/styles/Colors';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

interface Line {
  icon: Drawing;
  iconId: string;
  text: string;
  textId: string;
}

interface Props {
  label: string;
  labelId: string;
  lines: readonly Line[];
  /** Why it doesn't go on from here, and what to do. */
  hint?: string;
  button: {
    automationId: string;
    text: string;
    isDisabled: boolean;
    isBusy?: boolean;
    handlePress: () => void;
  };
}

/** Names the place on the map above it, and leads on. */
export const AddressBox = ({ label, labelId, lines, hint, button }: Props) => (
  <View {...testProperties('conAddressContainer', true)} style={styles.box}>
    <Text kind="strong" id={labelId}>
      {label}
    </Text>
    {lines.map(({ icon: Icon, iconId, text, textId }) => (
      <View key={textId} style={styles.line}>
        <Icon {...testProperties(iconId)} />
        <Text id={textId} numberOfLines={3} style={styles.text}>
          {text}
        </Text>
      </View>
    ))}
    {!!hint && (
      <Text kind="detail" id="txtAddressHint" role="alert" style={styles.hint}>
        {hint}
      </Text>
    )}
    <Button {...button} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    marginTop: -10,
    padding: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  /** Two lines have room from the beginning: the map above doesn't change its height when they come. */
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  text: { flex: 1 },
  hint: { marginTop: 12 },
});
