import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Spinner } from '../screen/Spinner';
import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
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
  /** In a sheet buttons are lower, and their letters larger. */
  isInSheet?: boolean;
  /** Its work is under way: it shows that, and takes no presses. */
  isBusy?: boolean;
  /** One of several choices: whether it is the one in force. */
  isChosen?: boolean;
  svgIcon?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const Button = (props: Props) => {
  const { automationId = '', text, look = 'filled', handlePress, isDisabled = false, svgIcon } = props;
  const {
    isBusy = false,
    isChosen,
    isInSheet = false,
    ids = [`btn${automationId}`, `txt${automationId}`],
  } = props;
  const color = wordColors[look];
  return (
    <Touchable
      {...testProperties(ids[0], true)}
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      style={[
        buttonStyles.button,
        buttonStyles[look],
        isInSheet && buttonStyles.inSheet,
        isDisabled && buttonStyles.disableButtonStyle,
        props.buttonStyle,
      ]}
      disabled={isDisabled || isBusy}
      aria-busy={isBusy}
      onPress={() => handlePress?.()}
    >
      {svgIcon}
      {isChosen && <SVGImageAssets.GreenTick width={20} height={20} style={buttonStyles.mark} />}
      <Text kind={isInSheet ? 'sheetButton' : 'button'} id={ids[1]} color={color} style={props.textStyle}>
        {text}
      </Text>
      {isBusy && <Spinner aria-hidden color={Colors[color]} style={buttonStyles.progress} />}
    </Touchable>
  );
};

/** On a white ground its upper edge has to show, too. */
const raised = { backgroundColor: Colors.white, boxShadow: `0px 1px 4px ${Colors.shadowColor}` } as const;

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
  plain: raised,
  destructive: raised,
  inSheet: { minHeight: 50, marginTop: Margin.Tiny },
  disableButtonStyle: { opacity: 0.4 },
  mark: { position: 'absolute', start: Margin.Medium },
  progress: { position: 'absolute', top: 0, bottom: 0, end: Margin.Medium },
  noMargin: { marginTop: 0 },
});
