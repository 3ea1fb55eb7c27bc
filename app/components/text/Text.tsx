import { Children, memo, type ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text as PlatformText,
  type TextProps,
  type TextStyle,
} from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { textDefaults } from '../../platform/views/textDefaults';
import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize, letterSpacing } from './FontFamily';

/** Blue texts are darker than blue grounds: they can be read on white, off-white and grey. */
const textColors = { ...Colors, primary: '#2F6DB3' } as const;

const wordsOnButton = { color: textColors.white, textAlign: 'center' } as const;

/** What a text is. Each kind sets face, weight, size and colour together. */
export const textKinds = {
  /** The one line of a page that has nothing else to show. */
  display: { ...face.regular, fontSize: 30, color: textColors.blackBoldText },
  /** The same in the place of a list or view that could be there. */
  notice: { ...face.regular, fontSize: FontSize.XXLarge, color: textColors.primary },
  /** The name of a whole screen that has no header. */
  title: { ...face.bold, fontSize: FontSize.XXLarge, color: textColors.blackBoldText },
  /** The name of a screen in its header, of a card, of a dialog. */
  heading: { ...face.bold, fontSize: FontSize.Large, color: textColors.blackBoldText },
  /** The name on the coloured band of a card or sheet. */
  band: {
    ...face.bold,
    fontSize: FontSize.Medium,
    color: textColors.white,
    textAlign: 'center',
  },
  strong: { ...face.bold, fontSize: FontSize.Medium, color: textColors.blackBoldText },
  body: { ...face.regular, fontSize: FontSize.Medium, color: textColors.blackBoldText },
  /** The name of a row. */
  label: { ...face.bold, fontSize: FontSize.Regular, color: textColors.blackBoldText },
  /** What stands below a row's name. */
  detail: { ...face.regular, fontSize: FontSize.Regular, color: textColors.labelBlackRegular },
  /** The name above a field of a form. */
  field: { ...face.bold, fontSize: FontSize.Small, color: textColors.labelBlackRegular },
  caption: { ...face.regular, fontSize: FontSize.Small, color: textColors.labelBlackRegular },
  badge: { ...face.bold, fontSize: FontSize.Small, color: textColors.blackBoldText },
  link: { ...face.regular, fontSize: FontSize.Regular, color: textColors.primary },
  error: { ...face.regular, fontSize: FontSize.Small, color: textColors.entryError },
  /** The words on a button; white, for most buttons are filled. */
  button: {
    ...wordsOnButton,
    ...face.bold,
    fontSize: FontSize.Regular,
    letterSpacing: letterSpacing(Padding.CharSpacing),
  },
  /** On the buttons of a sheet. */
  sheetButton: {
    ...wordsOnButton,
    ...face.regular,
    fontSize: FontSize.Large,
    letterSpacing: letterSpacing(1.3),
  },
  /** An answer that can be given to an alert. */
  answer: { ...wordsOnButton, ...face.regular, fontSize: 15, letterSpacing: letterSpacing(1) },
  /** Thin and white: the application's name in its menu, the first letter of a sender. */
  monogram: { ...face.light, fontSize: 28, color: textColors.white },
  /** The same in a row. */
  initial: { ...face.light, fontSize: 17, color: textColors.white },
  /** A piece of another text, with that one's look. */
  part: {},
} satisfies Record<string, TextStyle>;

export type TextKind = keyof typeof textKinds;

const inCapitals: ReadonlySet<TextKind> = new Set(['band', 'button', 'sheetButton', 'answer']);
const headings: ReadonlySet<TextKind> = new Set(['display', 'notice', 'title', 'heading', 'band']);

interface Props extends Omit<TextProps, 'style'> {
  kind?: TextKind;
  /** The automation id. */
  id?: string;
  color?: keyof typeof Colors;
  /** As the words on buttons and bands always are. */
  isInCapitals?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

const roleOf = (kind: TextKind, isPressable: boolean): TextProps['role'] => {
  if (isPressable) return 'link';
  return headings.has(kind) ? 'heading' : undefined;
};

// Registered once: a list draws hundreds of texts while it scrolls.
const kindStyles = StyleSheet.create<Record<TextKind, TextStyle>>(textKinds);
const colorStyles = StyleSheet.create(
  Object.fromEntries(Object.entries(textColors).map(([name, color]) => [name, { color }])),
);
const { align, overflow, hasPhoneCapitals } = textDefaults;
const baseStyles = StyleSheet.create({
  text: { textAlign: align.start, overflow },
  capitals: { textTransform: 'uppercase' },
});

const write = (text: ReactNode): ReactNode => {
  if (Array.isArray(text)) return Children.map(text, write);
  return typeof text === 'string' ? localeStrings.inCapitals(text) : text;
};

/**
 * Every text that a person reads. A style beside it sets its place, not its look. It is drawn anew for other words alone: a
 * row that shows another alert of the same sender keeps the name.
 */
export const Text = memo(function Text({
  kind = 'body',
  id,
  color,
  style,
  isInCapitals = inCapitals.has(kind),
  children,
  ...props
}: Props) {
  return (
    <PlatformText
      role={roleOf(kind, !!props.onPress)}
      {...(id ? testProperties(id) : undefined)}
      // A phone says nothing of an "alert" by itself.
      accessibilityLiveRegion={props.role === 'alert' ? 'polite' : undefined}
      {...props}
      style={[
        baseStyles.text,
        isInCapitals && baseStyles.capitals,
        kindStyles[kind],
        color && colorStyles[color],
        style,
      ]}
    >
      {isInCapitals && hasPhoneCapitals ? write(children) : children}
    </PlatformText>
  );
});
