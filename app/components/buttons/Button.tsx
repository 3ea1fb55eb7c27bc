import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';

import { Colors } from '../styles/Colors';
import { Height, Margin, Padding } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { Text } from '../text/Text';

/** Blue with white words; blue words on raised white; blue words on grey, for the way out of a sheet. */
export type ButtonLook = 'filled' | 'plain' | 'quiet';

interface Props {
  automationId?: string;
  text?: string;
  look?: ButtonLook;
  handlePress?: () => void;
  /** Takes no presses. The look is the caller's: `buttonStyles.disableButtonStyle` in `buttonStyle`. */
  isDisabled?: boolean;
  /** Its work is under way: it shows that, and takes no presses. */
  isBusy?: boolean;
  svgIcon?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const Button = (props: Props) => {
  const { automationId = '', text, look = 'filled', handlePress, isDisabled = false, svgIcon } = props;
  const { isBusy = false } = props;
  const color = look === 'filled' ? 'white' : 'primary';
  return (
    <TouchableOpacity
      {...testProperties(`btn${automationId}`, true)}
      role="button"
      style={[buttonStyles.button, buttonStyles[look], props.buttonStyle]}
      disabled={isDisabled || isBusy}
      aria-busy={isBusy}
      onPress={() => handlePress?.()}
    >
      {svgIcon}
      <Text kind="button" id={`txt${automationId}`} color={color} style={props.textStyle}>
        {text}
      </Text>
      {isBusy && <ActivityIndicator color={Colors[color]} style={buttonStyles.progress} />}
    </TouchableOpacity>
  );
};

const button = {
  minHeight: 52,
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  marginTop: Margin.Medium,
  paddingVertical: 8,
  paddingHorizontal: 8,
  borderRadius: 10,
  backgroundColor: Colors.primary,
} as const;

const opacityButton = {
  ...button,
  marginTop: Margin.Small,
  backgroundColor: Colors.buttonTextColor,
} as const;

export const buttonStyles = StyleSheet.create({
  button,
  filled: { backgroundColor: Colors.primary },
  quiet: { backgroundColor: Colors.modalCancel },
  plain: { backgroundColor: Colors.white, boxShadow: `0px 2px 2px ${Colors.shadowColor}` },
  disableButtonStyle: { opacity: 0.4 },
  progress: { position: 'absolute', top: 0, bottom: 0, end: Margin.Medium },
  noMargin: { margin: 0, marginTop: 0, marginBottom: 0, marginHorizontal: 0, marginVertical: 0 },
  doneButton: { minHeight: 48, marginBottom: Margin.XXLarge, marginHorizontal: 16 },
  doneButtonText: {
    color: Colors.white,
    ...face.bold,
    fontSize: FontSize.Large,
    lineHeight: 40,
    letterSpacing: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  countryCodeDoneButton: { marginTop: 16, marginBottom: 16 },
  opacityButton,
  opacityButtonWithMarginPadding: { ...opacityButton, marginBottom: Margin.Small },
  cancelButton: { ...button, marginTop: 0, backgroundColor: Colors.white },
});

const defaultButton = {
  height: Height.Regular,
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: Padding.Tiny,
  borderRadius: 2,
  backgroundColor: Colors.primary,
} as const;

/** The filled button of the check-in, incident and follow-up screens. */
export const defaultButtonStyle = StyleSheet.create({
  defaultButton,
  defaultDisableButton: { ...defaultButton, opacity: 0.6 },
  defaultButtonText: {
    color: Colors.white,
    ...face.bold,
    fontSize: FontSize.Regular,
    letterSpacing: Padding.CharSpacing,
    textTransform: 'uppercase',
  },
});
