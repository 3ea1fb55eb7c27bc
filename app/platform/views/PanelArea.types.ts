import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

interface PanelAreaProps extends ViewProps {
  /** The mouse wheel turned over the panel; positive points bring up what lies below. */
  onWheelTurned: (points: number) => void;
  /** The keyboard has given the focus to a control in the panel, between these heights of the area. */
  onFocusMoved: (edges: { top: number; bottom: number }) => void;
}

/** The place in which a panel slides. It tells what moves the panel besides a finger. */
export type PanelArea = (props: PanelAreaProps) => ReactNode;
