/**
 * Frozen display styles of a time picker, with a type that admits only these texts.
 */
export const TimePickerDisplay = Object.freeze({
  Default: 'default',
  Spinner: 'spinner',
  Calendar: 'calendar',
  Clock: 'clock',
} as const);
export type TimePickerDisplay = (typeof TimePickerDisplay)[keyof typeof TimePickerDisplay];
