import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

interface Props extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** What can be pressed: it pales under the finger. The toolkit's own touchables tell a screen reader no role. */
export const Touchable = ({ style, ...props }: Props) => (
  <Pressable {...props} style={({ pressed }) => [style, pressed && pressedLook]} />
);

const pressedLook = { opacity: 0.4 };
