import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Pages fit the width and follow each other without a gap. */
export interface PdfViewProps {
  testID: string;
  url: string;
  headers?: Record<string, string>;
  style?: StyleProp<ViewStyle>;
  onPressLink?(url: string): void;
}

export type PdfView = (props: PdfViewProps) => ReactNode;
