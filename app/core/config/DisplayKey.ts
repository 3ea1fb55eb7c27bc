export const DisplayKey = Object.freeze({
  Label: 'label',
  DisplayName: 'displayName',
  Value: 'value',
} as const);
export type DisplayKey = (typeof DisplayKey)[keyof typeof DisplayKey];
