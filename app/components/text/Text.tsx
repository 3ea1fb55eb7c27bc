import type { ReactNode } from 'react';
import { type StyleProp, Text as PlatformText, type TextProps, type TextStyle } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from './FontFamily';

const button = {
  ...face.bold,
  fontSize: FontSize.Regular,
  letterSpacing: 1,
  textTransform: 'uppercase',
} as const;

/** What a text is. Each kind sets face, weight, size and colour together. */
const kinds = {
  /** The name of a whole screen. */
  title: { ...face.bold, fontSize: FontSize.XXLarge, color: Colors.blackBoldText },
  /** The name of a part of it: a card, a dialog. */
  heading: { ...face.bold, fontSize: FontSize.Large, color: Colors.blackBoldText },
  strong: { ...face.bold, fontSize: FontSize.Medium, color: Colors.blackBoldText },
  body: { ...face.regular, fontSize: FontSize.Medium, color: Colors.blackBoldText },
  /** The name of a field or of a row. */
  label: { ...face.bold, fontSize: FontSize.Regular, color: Colors.blackBoldText },
  /** What stands below a row's name. */
  detail: { ...face.regular, fontSize: FontSize.Regular, color: Colors.labelBlackRegular },
  caption: { ...face.regular, fontSize: FontSize.Small, color: Colors.labelBlackRegular },
  badge: { ...face.bold, fontSize: FontSize.Small, color: Colors.blackBoldText },
  link: { ...face.regular, fontSize: FontSize.Regular, color: Colors.primary },
  error: { ...face.regular, fontSize: FontSize.Small, color: Colors.entryError },
  button,
} satisfies Record<string, TextStyle>;

export type TextKind = keyof typeof kinds;

const roles: Partial<Record<TextKind, 'heading' | 'link'>> = { title: 'heading', heading: 'heading' };

interface Props extends Omit<TextProps, 'style'> {
  kind?: TextKind;
  /** The automation id. */
  id?: string;
  color?: keyof typeof Colors;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** Every text that a person reads. A style beside it sets its place, not its look. */
export const Text = ({ kind = 'body', id, color, style, ...props }: Props) => (
  <PlatformText
    role={props.onPress ? 'link' : roles[kind]}
    {...(id ? testProperties(id) : undefined)}
    {...props}
    style={[kinds[kind], color && { color: Colors[color] }, style]}
  />
);
