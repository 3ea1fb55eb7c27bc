import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What a scroll view takes as its `refreshControl`. */
export type RefreshControl = ComponentType<{
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scroll view puts both in. */
  style?: StyleProp<ViewStyle>;
  children?: ReactElement;
}>;
