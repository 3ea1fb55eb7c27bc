export const DeviceType = Object.freeze({
  Voice: 'Voice',
  TTY: 'TTY',
  SMS: 'SMS',
  Fax: 'Fax',
  Email: 'Email',
  PagerOneWay: 'PagerOneWay',
  PagerTwoWay: 'PagerTwoWay',
  PagerNumeric: 'PagerNumeric',
} as const);
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];
