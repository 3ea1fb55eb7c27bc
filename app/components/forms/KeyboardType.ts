export const KeyboardType = Object.freeze({
  Default: 'default',
  Numeric: 'numeric',
  Email: 'email-address',
  PhonePad: 'phone-pad',
} as const);
export type KeyboardType = (typeof KeyboardType)[keyof typeof KeyboardType];

export const TimePickerDisplay = Object.freeze({
  Default: 'default',
  Spinner: 'spinner',
  Calendar: 'calendar',
  Clock: 'clock',
} as const);
export type TimePickerDisplay = (typeof TimePickerDisplay)[keyof typeof TimePickerDisplay];
