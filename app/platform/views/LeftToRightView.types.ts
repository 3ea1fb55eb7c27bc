import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

/** For telephone numbers and times: their parts stand in the same order in every language. */
export type LeftToRightView = (props: ViewProps) => ReactNode;
