import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Spinner } from '../screen/Spinner';
import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

/**
 * Blue with white words; blue words on raised white; blue words on grey, for the way out of a sheet; red words on raised
 * white, for what can't be taken back.
 */
export type ButtonLook = 'filled' | 'plain' | 'quiet' | 'destructive';

const wordColors = {
  filled: 'white',
  plain: 'primary',
  quiet: 'primary',
  destructive: 'entryError',
} as const;

interface Props {
  automationId?: string;
  /** The whole ids of button and words, where they don't follow from one name. */
  ids?: readonly [button: string, words: string];
  text?: string;
  look?: ButtonLook;
  handlePress?: () => void;
  /** Takes no presses, and looks so. */
  isDisabled?: boolean;
  /** Its work is under way: it shows that, and takes no presses. */
  isBusy?: boolean;
  svgIcon?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const Button = (props: Props) => {
  const { automationId = '', text, look = 'filled', handlePress, isDisabled = false, svgIcon } = props;
  const { isBusy = false, ids = [`btn${automationId}`, `txt${automationId}`] } = props;
  const color = wordColors[look];
  return (
    <Touchable
      {...testProperties(ids[0], true)}
      role="button"
      style={[
        buttonStyles.button,
        buttonStyles[look],
        isDisabled && buttonStyles.disableButtonStyle,
        props.buttonStyle,
      ]}
      disabled={isDisabled || isBusy}
      aria-busy={isBusy}
      onPress={() => handlePress?.()}
    >
      {svgIcon}
      <Text kind="button" id={ids[1]} color={color} style={props.textStyle}>
        {text}
      </Text>
      {isBusy && <Spinner aria-hidden color={Colors[color]} style={buttonStyles.progress} />}
    </Touchable>
  );
};

export const buttonStyles = StyleSheet.create({
  button: {
    minHeight: 52,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: Margin.Medium,
    padding: 8,
    borderRadius: 10,
  },
  filled: { backgroundColor: Colors.primary },
  quiet: { backgroundColor: Colors.modalCancel },
  plain: { backgroundColor: Colors.white, boxShadow: `0px 2px 2px ${Colors.shadowColor}` },
  destructive: { backgroundColor: Colors.white, boxShadow: `0px 2px 2px ${Colors.shadowColor}` },
  disableButtonStyle: { opacity: 0.4 },
  progress: { position: 'absolute', top: 0, bottom: 0, end: Margin.Medium },
  noMargin: { marginTop: 0 },
});
