/**
 * Frozen names of two phone platforms, with the type of their texts.
 */
export const UserAgent = Object.freeze({
  iPhone: 'iPhone',
  Android: 'Android',
} as const);
export type UserAgent = (typeof UserAgent)[keyof typeof UserAgent];
