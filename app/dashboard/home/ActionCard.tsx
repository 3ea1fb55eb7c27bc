import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

interface ButtonProps {
  text: string;
  /** The ends of the automation ids: the button's, its icon's and its text's. */
  ids: readonly [button: string, icon: string, text: string];
  icon: Drawing;
  /** What it is for isn't known yet. */
  isBusy?: boolean;
  /** The button has the whole line for itself. */
  isAlone?: boolean;
  onPress: () => void;
}

export const ActionButton = ({
  text,
  ids: [id, iconId, textId],
  icon: Icon,
  isBusy,
  isAlone,
  onPress,
}: ButtonProps) => (
  <Touchable
    {...testProperties(`btn${id}`, true)}
    role="button"
    disabled={isBusy}
    aria-busy={isBusy}
    style={styles.button}
    onPress={onPress}
  >
    <Icon {...testProperties(`img${iconId}`)} style={styles.icon} />
    {isBusy ? (
      <Spinner color={Colors.white} />
    ) : (
      <Text
        kind={isAlone || text.length < longText ? 'button' : 'badge'}
        id={`txt${textId}`}
        color="white"
        numberOfLines={2}
        style={styles.text}
      >
        {text}
      </Text>
    )}
  </Touchable>
);

/** From this length on, a translated word is written smaller where two share a line. */
const longText = 15;

interface Props {
  automationId?: string;
  children: ReactNode;
}

/** A white card with one line of buttons. */
export const ActionCard = ({ automationId, children }: Props) => (
  <View {...(automationId ? testProperties(automationId, true) : undefined)} style={styles.card}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  button: {
    flex: 1,
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: Colors.primary,
  },
  icon: { width: 20, height: 20 },
  text: { flexShrink: 1, textAlign: 'center' },
});
