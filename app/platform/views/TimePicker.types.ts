import type { ReactNode } from 'react';

export interface TimePickerProps {
  testID?: string;
  /** The moment to start from; the picked one has its day. */
  value: Date;
  is24Hour?: boolean;
  /** How the phone draws its dialog. */
  display?: 'default' | 'spinner' | 'calendar' | 'clock';
  onSelect(moment: Date): void;
  /** The person closed the dialog without a time. */
  onCancel?(): void;
}

/** Android: a dialog of the system, open for as long as this is drawn. iOS: a wheel in place; each turn selects. */
export type TimePicker = (props: TimePickerProps) => ReactNode;
