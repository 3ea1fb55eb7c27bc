import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface ArrowKeysProps {
  /** How many members stand beside each other. */
  columns: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Many controls that take one press of the Tab key together; the arrow keys go from one to the next. */
export type ArrowKeys = ComponentType<ArrowKeysProps>;

/** What each of the controls gets. */
export interface ArrowKeysMember {
  tabIndex?: -1;
}
