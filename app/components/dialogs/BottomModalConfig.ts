import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface BottomModalButton {
  label: string;
  onPress?: () => void;
  textStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  automationId?: string;
}

export interface BottomModalConfig {
  isVisible: boolean;
  title?: string;
  body?: ReactNode;
  buttons?: BottomModalButton[];
  /** Asks to close the sheet. Runs once more when the sheet has gone, so it must bear a second call. */
  backgroundPress?: () => void;
  /** Takes the place of title, body and buttons. */
  children?: ReactNode;
  /** False draws the sheet where it stands: for a sheet inside another modal. */
  usePortal?: boolean;
  automationId?: string;
}
