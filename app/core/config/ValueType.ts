/**
 * Frozen names of pager and address values, with the type of their texts.
 */
export const ValueType = Object.freeze({
  PagerPIN: 'pagerPin',
  PagerCarrierId: 'pagerCarrierId',
  Address: 'address',
} as const);
export type ValueType = (typeof ValueType)[keyof typeof ValueType];
