/**
 * Frozen modes of a time picker, with a type that admits only these texts.
 */
export const TimePickerMode = Object.freeze({
  Date: 'date',
  Time: 'time',
  Datetime: 'datetime',
  Countdown: 'countdown',
} as const);
export type TimePickerMode = (typeof TimePickerMode)[keyof typeof TimePickerMode];
