export const MeridiemType = Object.freeze({
  AM: 'AM',
  PM: 'PM',
} as const);
export type MeridiemType = (typeof MeridiemType)[keyof typeof MeridiemType];
