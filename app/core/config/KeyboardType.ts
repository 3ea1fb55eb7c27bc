export const KeyboardType = Object.freeze({
  Default: 'default',
  Numeric: 'numeric',
  Email: 'email-address',
  PhonePad: 'phone-pad',
} as const);
export type KeyboardType = (typeof KeyboardType)[keyof typeof KeyboardType];
