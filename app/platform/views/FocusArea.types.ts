import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface FocusAreaProps {
  /** Out of sight or covered: nothing in it takes the focus or is read aloud. */
  isClosed?: boolean;
  /** It takes the focus when it opens, and is read from its first heading on. */
  isDialog?: boolean;
  /** What a screen reader calls a dialog; its heading when absent. */
  label?: string;
  /** The Escape key, or the gesture that stands for it. */
  onEscape?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A part of the window that can be shut off for keyboard and screen reader. Open again, it has the focus back. */
export type FocusArea = ComponentType<FocusAreaProps>;
